using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>A control: it can be pressed, switched off, and selected by keys. See <see cref="Selection"/>.</summary>
public abstract class Selectable : Component, ILook, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    const float LockedOpacity = .45f;

    readonly PressSpring spring = new();
    PointerData? holder;

    /// <summary>Off: it fades, takes no presses, and still keeps touches from what lies below it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off for what is often locked for a moment and should not flicker.</summary>
    public bool FadesWhenLocked { get; set; } = true;

    public PressLook Press { get; set; }

    /// <summary>Where the arrow keys go from here. What is not named is looked for by place, unless <see cref="FindsNeighbours"/> is off.</summary>
    public Selectable? Left { get; set; }
    public Selectable? Right { get; set; }
    public Selectable? Up { get; set; }
    public Selectable? Down { get; set; }
    public bool FindsNeighbours { get; set; } = true;

    public event Action? Selected;
    public event Action? Deselected;

    /// <summary>A finger could press it, if need be after scrolling its list. What no finger can press, no key may.</summary>
    public bool IsUsable => IsRunning && Interactable && IsInReach();

    public bool IsSelected => World.Selection.Selected == this;

    public float Zoom => spring.Value;
    public float LookOpacity => Interactable || !FadesWhenLocked ? 1 : LockedOpacity;

    public void Select() => World.Selection.Selected = this;

    /// <summary>Presses it by code or key, if it may be used.</summary>
    public void Submit()
    {
        if (IsUsable) OnSubmit();
    }

    private protected abstract void OnSubmit();

    protected override void OnEnabled() => World.Selection.Add(this);

    protected override void OnDisabled()
    {
        World.Selection.Remove(this);
        holder = null;
        spring.Reset();
    }

    public virtual void OnPointerDown(PointerData pointer)
    {
        if (!Interactable) return;
        holder = pointer;
        ShowPressed(true);
    }

    public virtual void OnPointerUp(PointerData pointer)
    {
        if (holder != pointer) return;
        holder = null;
        ShowPressed(false);
    }

    public void OnPointerEnter(PointerData pointer)
    {
        if (holder == pointer) ShowPressed(true);
    }

    public void OnPointerExit(PointerData pointer)
    {
        if (holder == pointer) ShowPressed(false);
    }

    internal void TellSelected(bool selected)
    {
        OnSelected(selected);
        (selected ? Selected : Deselected)?.Invoke();
    }

    private protected virtual void OnSelected(bool selected) { }

    /// <summary>Takes typed text or a key for itself, whoever moves the selection.</summary>
    internal virtual bool Types(in InputEvent input) => false;

    /// <summary>Uses an arrow key for itself, so that the selection stays.</summary>
    internal virtual bool HandlesKey(Direction direction) => false;

    bool IsInReach()
    {
        var (place, canvas) = (Object, (SubCanvas?)null);
        for (var o = Object; o != null; o = o.Parent)
        {
            if (o.Get<Group>() is { IsRunning: true, TakesTouches: false } || o.Get<SubCanvas>() is { IsRunning: false }) return false;
            canvas ??= o.Get<SubCanvas>();
            if (o.Get<ScrollView>() != null) place = o;
        }
        return (canvas == null || canvas.Get<TouchReceiver>() is { IsRunning: true }) && !Object.IsFlat && World.View.Shows(place);
    }

    void ShowPressed(bool pressed)
    {
        if (Press == PressLook.Soft) World.Service<PressSprings>().Move(spring, pressed);
    }
}

/// <summary>What a control looks like while a finger holds it.</summary>
public enum PressLook
{
    None,

    /// <summary>Gives way like a soft toy and springs back.</summary>
    Soft,
}
