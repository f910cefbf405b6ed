using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Game.Shell.Keys;

/// <summary>
/// Lets keys reach the controls of one screen while it is in front: arrows and Tab move on, Enter and Space press, Escape lets go. A screen that lists no
/// controls offers all it has.
/// </summary>
public abstract class ScreenNavigation : Component
{
    const int MostSteps = 11;
    const float SecondsUntilFirst = .6f;

    /// <summary>Everything that keys can reach.</summary>
    public List<Explicit_Selectable> lstOfExplicitSelectables { get; set; } = [];

    /// <summary>Where the selection begins: at the first of these that shows.</summary>
    public List<Explicit_Selectable> lstOfDefaultSelectables { get; set; } = [];

    /// <summary>The same lists for templates: plain controls, each framed itself.</summary>
    public List<Selectable> Controls { set => lstOfExplicitSelectables = Entries(value); }
    public List<Selectable> Starts { set => lstOfDefaultSelectables = Entries(value); }

    /// <summary>Off while a screen still fills its lists; until then it takes no keys.</summary>
    public bool IsListLoaded { get; set; } = true;

    /// <summary>The control that a key reached last; the selection comes back to it.</summary>
    public Selectable? LastSelected { get; set; }

    /// <summary>The frame goes around each control itself, whatever the list says.</summary>
    public bool SelfHighlight { get; set; }

    Selection Selection => World.Service<Selection>();

    static KeyboardNavigationController Controller => KeyboardNavigationController.Instance;

    /// <summary>The screen in front has this navigation. During play the controls of the frame around the activity take part.</summary>
    internal bool IsInFront => StackManager.Instance.PeekScreen() is { } top
        && (IsOn(top) || StackManager.Instance.IsSpecialScreen(top.Name) && GameUIController.Instance.GameplayUI is { } frame && IsOn(frame));

    public void SelectFirstSelectable()
    {
        if (!KeyboardNavigationController.isKeyBoardNavigation || !IsInFront) return;
        if (LastSelected is { IsUsable: true } && EntryOf(LastSelected) is { } last) CheckForHighLightParent(last);
        else if (FirstEntry() is { } first) CheckForHighLightParent(first);
    }

    public void SelectFirstSelectableAfterDelay(float delay) => CallAfter(delay, SelectFirstSelectable);

    public void DeselectSelectable()
    {
        Selection.Selected = null;
        Controller.ResetHighlightImageProperties();
    }

    /// <returns>whether the selection moved</returns>
    public bool HandleHotKeySelect(Direction direction)
    {
        var before = Selection.Selected;
        if (before == null) SelectFirstSelectable();
        else if (checkForNextSelectable(before, direction) is { } next)
        {
            LastSelected = next.selectableObject;
            CheckForHighLightParent(next);
        }
        return Selection.Selected != before;
    }

    /// <summary>Presses the selected control.</summary>
    /// <returns>false: it is none of this screen's</returns>
    public bool InvokeMethod()
    {
        if (Selection.Selected is not { } selected || EntryOf(selected) == null) return false;
        selected.Submit();
        return true;
    }

    /// <returns>whether the key did something</returns>
    internal bool Handle(Key key)
    {
        bool back = World.Service<Keyboard>().IsHeld(Key.Shift);
        switch (key)
        {
            case Key.Left or Key.Right or Key.Space when World.Service<IDevice>().TakesText: return true;       // belongs to the text
            case Key.Left: return HandleHotKeySelect(Direction.Left);
            case Key.Right: return HandleHotKeySelect(Direction.Right);
            case Key.Tab: return HandleHotKeySelect(back ? Direction.Left : Direction.Right);
            case Key.Up: return HandleHotKeySelect(Direction.Up);
            case Key.Down: return HandleHotKeySelect(Direction.Down);
            case Key.Enter or Key.Space: return InvokeMethod();
            case Key.Escape: DeselectSelectable(); return true;
            default: return false;
        }
    }

    protected override void OnEnabled() => Controller.Add(this);

    protected override void OnStarted()
    {
        if (KeyboardNavigationController.isKeyBoardNavigation && IsListLoaded) SelectFirstSelectableAfterDelay(SecondsUntilFirst);
    }

    protected override void OnDisabled()
    {
        Controller.Remove(this);
        Controller.ResetHighlightImageProperties();
    }

    /// <summary>Hidden controls are stepped over, but not for ever: neighbours may name each other.</summary>
    Explicit_Selectable? checkForNextSelectable(Selectable from, Direction direction)
    {
        for (int step = 0; step < MostSteps; step++)
        {
            if (Selection.Neighbour(from, direction, IsListed) is not { } next) return null;
            if (next.Object.ActiveInScene) return EntryOf(next);
            from = next;
        }
        return null;
    }

    void CheckForHighLightParent(Explicit_Selectable entry)
    {
        var control = entry.selectableObject!;
        control.Select();
        control.Deselected -= Controller.ResetHighlightImageProperties;
        control.Deselected += Controller.ResetHighlightImageProperties;      // also told when the control goes, before the frame would go with it
        if (SelfHighlight || !entry.HighLightParent.Exists()) Controller.SetHighlightImageForSelectedUI(control.Object, SelfHighlight ? 0 : entry.Updated_YPos);
        else Controller.SetHighlightImageForSelectedUI(entry.HighLightParent, entry.Updated_YPos);
    }

    bool IsOn(SceneObject screen) => Object == screen || Object.IsBelow(screen);

    bool IsListed(Selectable control) => EntryOf(control) != null;

    Explicit_Selectable? EntryOf(Selectable control)
    {
        bool offersAll = true;
        foreach (var entry in lstOfExplicitSelectables)
        {
            if (entry.selectableObject == control) return entry;
            offersAll &= entry.IsDropDownChild;
        }
        return offersAll && control.Object.IsBelow(Object) ? new() { selectableObject = control } : null;
    }

    Explicit_Selectable? FirstEntry() =>
        lstOfDefaultSelectables.Concat(lstOfExplicitSelectables).FirstOrDefault(e => e.selectableObject is { IsUsable: true })
        ?? Entries(Object.GetInChildren<Selectable>().Where(c => c.IsUsable && IsListed(c)).Take(1)).FirstOrDefault();

    static List<Explicit_Selectable> Entries(IEnumerable<Selectable> controls) => [.. controls.Select(c => new Explicit_Selectable { selectableObject = c })];
}
