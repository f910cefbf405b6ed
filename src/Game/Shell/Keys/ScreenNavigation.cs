using Pemko.Game.Shell.Lists;

namespace Pemko.Game.Shell.Keys;

/// <summary>
/// Lets keys reach the controls of one screen while it is in front: arrows and Tab move on, Enter and Space press, Escape lets go. A screen that lists no
/// controls offers all it has.
/// </summary>
public abstract class ScreenNavigation : Component
{
    const int MostSteps = 11;
    const float SecondsUntilFirst = .6f;

    KeyboardNavigationController controller = null!;

    /// <summary>Everything that keys can reach.</summary>
    public List<Explicit_Selectable> lstOfExplicitSelectables { get; set; } = [];

    /// <summary>Where the selection begins: at the first of these that shows.</summary>
    public List<Explicit_Selectable> lstOfDefaultSelectables { get; set; } = [];

    /// <summary>The same lists for templates: plain controls, each framed itself.</summary>
    public List<Selectable> Controls { set => lstOfExplicitSelectables = Entries(value); }
    public List<Selectable> Starts { set => lstOfDefaultSelectables = Entries(value); }

    /// <summary>Only Tab leads to these: whoever looks for something else with the arrows doesn't get there by accident.</summary>
    public List<Selectable> Aside { get; set; } = [];

    /// <summary>Off while a screen still fills its lists; until then it takes no keys.</summary>
    public bool IsListLoaded { get; set; } = true;

    /// <summary>The control that a key reached last; the selection comes back to it.</summary>
    public Selectable? LastSelected { get; set; }

    /// <summary>The frame goes around each control itself, whatever the list says.</summary>
    public bool SelfHighlight { get; set; }

    /// <summary>The screen in front has this navigation. During play the controls of the frame around the activity take part.</summary>
    internal bool IsInFront => StackManager.Instance.PeekScreen() is { } top
        && (IsOn(top) || StackManager.IsSpecialScreen(top) && GameUIController.Instance.GameplayUI is { } frame && IsOn(frame));

    Selection Selection => World.Selection;

    /// <summary>An open drop-down is all that keys can reach until it closes.</summary>
    SceneObject? OpenList => Object.GetInChildren<DropDown>().FirstOrDefault(d => d.IsOpen)?.Object.Find(DropDown.ListName);

    /// <summary>The screen is there to be read.</summary>
    ScrollKeys? TextOfPage => Object.GetInChildren<ScrollKeys>().FirstOrDefault(text => text.IsWholePage);

    public void SelectFirstSelectable() => SelectFirst(Reachable().FindAll(IsStraightAhead));

    void SelectFirst(List<Explicit_Selectable> reachable)
    {
        if (!KeyboardNavigationController.isKeyBoardNavigation || !IsInFront) return;
        List<Explicit_Selectable> wishes = OpenList != null ? reachable
            : [.. reachable.Where(e => e.selectableObject == LastSelected), .. lstOfDefaultSelectables, .. reachable];
        if (wishes.FirstOrDefault(e => e.selectableObject is { IsUsable: true }) is { } first) CheckForHighLightParent(first);
    }

    public void SelectFirstSelectableAfterDelay(float delay) => CallAfter(delay, SelectFirstSelectable);

    /// <summary>There is one thing to do now: who plays by keys is led to it.</summary>
    public void LeadTo(Selectable control)
    {
        if (controller.IsInUse && IsInFront && control.IsUsable && EntryOf(control, Reachable()) is { } entry) GoTo(entry);
    }

    public void DeselectSelectable()
    {
        Selection.Selected = null;
        controller.ResetHighlightImageProperties();
    }

    internal void ShowFrame()
    {
        if (Selection.Selected is { } selected && EntryOf(selected, Reachable()) is { } entry) CheckForHighLightParent(entry);
    }

    /// <returns>whether the selection moved</returns>
    public bool HandleHotKeySelect(Direction direction)
    {
        var before = Selection.Selected;
        // What was pressed last may have been switched off by that: the selection goes on from there.
        var from = before ?? (LastSelected is { IsRunning: false, Object.ActiveInScene: true } ? LastSelected : null);
        if (from != null && checkForNextSelectable(from, direction) is { } next) GoTo(next);
        else if (before == null) SelectFirstSelectable();
        return Selection.Selected != before;
    }

    /// <summary>Presses the selected control.</summary>
    /// <returns>false: it is none of this screen's</returns>
    public bool InvokeMethod()
    {
        if (Selection.Selected is not { } pressed || EntryOf(pressed, Reachable()) == null) return false;
        pressed.Submit();
        if (OpenList != null) SelectFirstSelectable();
        else if (Selection.Selected is { } given && given != pressed && EntryOf(given, Reachable()) is { } entry) CheckForHighLightParent(entry);
        return true;
    }

    /// <returns>whether the key did something</returns>
    internal bool Handle(Key key)
    {
        switch (key)
        {
            case Key.Left: return HandleHotKeySelect(Direction.Left);
            case Key.Right: return HandleHotKeySelect(Direction.Right);
            case Key.Tab: return GoRound(World.Keyboard.IsHeld(Key.Shift) ? -1 : 1);
            case Key.Up or Key.Down when TextOfPage != null: return true;           // they turn it
            case Key.Up: return HandleHotKeySelect(Direction.Up);
            case Key.Down: return HandleHotKeySelect(Direction.Down);
            case Key.Space when Selection.Selected is TextField: return true;       // a space in the text
            case Key.Space when TextOfPage is { TakesBlank: true }: return true;
            case Key.Enter or Key.Space: return InvokeMethod();
            case Key.Escape: DeselectSelectable(); return true;
            default: return false;
        }
    }

    protected override void OnEnabled()
    {
        controller = KeyboardNavigationController.Instance;
        controller.Add(this);
        StackManager.OnScreenStatusUpdatedEvent.Hear(FollowScreens);
    }

    protected override void OnStarted() => FollowScreens(true, "");

    protected override void OnDisabled() => controller.Remove(this);

    /// <summary>A screen that opens, or shows again when the one above it closed, takes the selection as soon as it has settled. A covered one gives it up.</summary>
    void FollowScreens(bool status, string screenName)
    {
        CancelCall(TakeSelection);
        if (IsInFront) CallAfter(SecondsUntilFirst, TakeSelection);
        else if (Selection.Selected?.Object.IsBelow(Object) == true) DeselectSelectable();
    }

    /// <summary>On a board nothing is chosen before the child begins: it could be taken for a hint. Then it begins on the board, not where it left the last one.</summary>
    void TakeSelection()
    {
        if (StackManager.IsSpecialScreen(StackManager.Instance.PeekScreen()))
        {
            LastSelected = null;
            return;
        }
        if (IsListLoaded && (Selection.Selected is not { } selected || EntryOf(selected, Reachable()) == null)) SelectFirstSelectable();
    }

    /// <summary>Tab follows the order of the list, mostly to the right, and goes on from the last control to the first, so that it alone reaches them all.</summary>
    bool GoRound(int steps)
    {
        var usable = Reachable().FindAll(e => e.selectableObject is { IsUsable: true });
        int place = usable.FindIndex(e => e.selectableObject == Selection.Selected);
        if (place < 0) SelectFirst(usable);
        else GoTo(usable[(place + steps + usable.Count) % usable.Count]);
        return usable.Count > 0;
    }

    void GoTo(Explicit_Selectable entry)
    {
        LastSelected = entry.selectableObject;
        CheckForHighLightParent(entry);
    }

    /// <summary>Controls that can't be pressed now are stepped over, but not for ever: neighbours may name each other.</summary>
    Explicit_Selectable? checkForNextSelectable(Selectable from, Direction direction)
    {
        var reachable = Reachable().FindAll(IsStraightAhead);
        for (int step = 0; step < MostSteps; step++)
        {
            if (Selection.Neighbour(from, direction, c => EntryOf(c, reachable) != null) is not { } next) return null;
            if (next.IsUsable) return EntryOf(next, reachable);
            from = next;
        }
        return null;
    }

    void CheckForHighLightParent(Explicit_Selectable entry)
    {
        var control = entry.selectableObject!;
        control.Select();
        control.Deselected -= controller.ResetHighlightImageProperties;
        control.Deselected += controller.ResetHighlightImageProperties;      // also told when the control goes, before the frame would go with it
        if (SelfHighlight) controller.SetHighlightImageForSelectedUI(control.Object);
        else controller.SetHighlightImageForSelectedUI(entry.HighLightParent ?? control.Object, entry.Updated_YPos);
    }

    bool IsStraightAhead(Explicit_Selectable entry) => !Aside.Contains(entry.selectableObject!);

    bool IsOn(SceneObject screen) => Object == screen || Object.IsBelow(screen);

    List<Explicit_Selectable> Reachable() =>
        OpenList is { } list ? Entries(list.GetInChildren<Selectable>())
        : lstOfExplicitSelectables.Count > 0 ? lstOfExplicitSelectables
        : Entries(Object.GetInChildren<Selectable>());

    static Explicit_Selectable? EntryOf(Selectable control, List<Explicit_Selectable> reachable) => reachable.Find(e => e.selectableObject == control);

    static List<Explicit_Selectable> Entries(IEnumerable<Selectable> controls) => [.. controls.Select(c => new Explicit_Selectable { selectableObject = c })];
}
