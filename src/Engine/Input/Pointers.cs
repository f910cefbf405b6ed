using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>
/// Turns touches into events for the components under them. Each event goes to the nearest object from the hit one upwards that handles it, and there to
/// all components that do; enter and exit go to all objects upwards. When a drag ends, the pressed object hears of the lift first, then the object
/// under the finger of the drop, then the dragged one of the end.
/// </summary>
public sealed class Pointers(World world)
{
    readonly DisplayList seen = world.Service<DisplayList>();
    readonly Handlers handlers = new(world.Log);
    readonly List<PointerData> held = [];
    readonly List<Graphic> hits = [];

    /// <summary>Off: further fingers are ignored while one is down.</summary>
    public bool MultiTouch { get; set; } = true;

    /// <summary>In pixels from the upper left, held or not.</summary>
    public Vector2 MousePosition { get; private set; }

    public IReadOnlyList<PointerData> Held => held;

    /// <summary>A finger went down anywhere; told before the object under it hears of it.</summary>
    public Signal<Action<PointerData>> Pressing { get; } = new();

    /// <summary>All objects under a point of the window that take touches, topmost first.</summary>
    public void ObjectsAt(Vector2 pixels, List<SceneObject> found)
    {
        found.Clear();
        FindHits(pixels);
        foreach (var graphic in hits)
            if (found.Count == 0 || found[^1] != graphic.Object) found.Add(graphic.Object);
    }

    /// <summary>Breaks off every touch, as when the window loses the focus.</summary>
    public void LetGo()
    {
        while (held.Count > 0) BreakOff(held[^1]);
    }

    /// <summary>Fingers that only rest on something that can be dragged have to leave it, so that another one can play.</summary>
    public void LetGoResting()
    {
        while (held.Find(pointer => pointer is { IsResting: true, Dragged: not null }) is { } pointer) BreakOff(pointer);
    }

    /// <summary>Tells everything above an object that handles drags.</summary>
    internal void PassOn(SceneObject from, PointerData pointer, Action<IDrag, PointerData> tell)
    {
        pointer.IsPassedOn = true;
        for (var o = from.Parent; o != null; o = o.Parent) handlers.Tell(o, pointer, tell);
        pointer.IsPassedOn = false;
    }

    internal void Handle(in InputEvent input)
    {
        if (input.Pointer == InputEvent.Mouse) MousePosition = input.Position;
        var pointer = Find(input.Pointer);
        switch (input.Kind)
        {
            case InputKind.PointerDown: Press(input.Pointer, input.Position, pointer); break;
            case InputKind.PointerMove when pointer != null: Move(pointer, input.Position); break;
            case InputKind.PointerUp when pointer != null: Lift(pointer, input.Position, true); break;
            case InputKind.PointerCancel when pointer != null: BreakOff(pointer); break;
            case InputKind.Wheel: Turn(input.Wheel, input.Position); break;
        }
    }

    /// <summary>Things move under resting fingers too.</summary>
    internal void FollowScene()
    {
        for (int i = held.Count - 1; i >= 0; i--)
            if (i < held.Count && held[i].LastFrame != world.Clock.Frame) Look(held[i]);
    }

    void Press(int id, Vector2 pixels, PointerData? before)
    {
        if (before != null) BreakOff(before);
        if (!MultiTouch && held.Count > 0) return;
        var pointer = new PointerData(world, id, pixels);
        held.Add(pointer);
        pointer.Hit = Topmost(pixels);
        TellPressing(pointer);
        Look(pointer);
        pointer.Dragged = Handlers.Nearest<IDrag>(pointer.Hit);
        pointer.Clicked = Handlers.Nearest<IPointerClick>(pointer.Hit);
        pointer.Pressed = Handlers.Nearest<IPointerDown>(pointer.Hit) ?? Handlers.Nearest<IPointerUp>(pointer.Hit) ?? pointer.Clicked;
        if (IsTaken(pointer)) pointer.Dragged = null;
        handlers.Tell<IPointerDown, PointerData>(pointer.Pressed, pointer, static (h, p) => h.OnPointerDown(p));
        handlers.Tell<IDrag, PointerData>(pointer.Dragged, pointer, static (h, p) => h.OnDragPossible(p));
    }

    /// <summary>The first finger on a thing keeps it until it rests; a second one can only press what lies on it, such as a button in a list.</summary>
    bool IsTaken(PointerData pointer)
    {
        if (held.Find(other => other != pointer && other.Dragged is { } dragged && dragged == pointer.Dragged) is not { } first) return false;
        if (!first.IsResting) return true;
        BreakOff(first);
        return false;
    }

    void BreakOff(PointerData pointer) => Lift(pointer, pointer.Pixels, false);

    void Move(PointerData pointer, Vector2 pixels)
    {
        pointer.MoveTo(pixels);
        Look(pointer);
        if (!pointer.HasMoved && Vector2.Distance(pixels, pointer.PressPixels) > pointer.Tremble * world.View.PixelScale) BeginDrag(pointer);
        if (pointer.IsDragging) handlers.Tell<IDrag, PointerData>(pointer.Dragged, pointer, static (h, p) => h.OnDrag(p));
    }

    void BeginDrag(PointerData pointer)
    {
        if (pointer.Dragged == null) return;
        pointer.HasMoved = true;
        if (pointer.Pressed != pointer.Dragged) TellUp(pointer);
        handlers.Tell<IDrag, PointerData>(pointer.Dragged, pointer, static (h, p) => h.OnBeginDrag(p));
    }

    void Lift(PointerData pointer, Vector2 pixels, bool clicks)
    {
        if (pixels != pointer.Pixels) Move(pointer, pixels);
        else Look(pointer);
        held.Remove(pointer);
        pointer.IsBrokenOff = !clicks;
        TellUp(pointer);
        if (!clicks) pointer.Hit = null;
        if (clicks && !pointer.HasMoved && pointer.Clicked != null && pointer.Clicked == Handlers.Nearest<IPointerClick>(pointer.Hit))
            handlers.Tell<IPointerClick, PointerData>(pointer.Clicked, pointer, static (h, p) => h.OnPointerClick(p));
        if (pointer.IsDragging) handlers.Tell<IDrop, PointerData>(Handlers.Nearest<IDrop>(pointer.Hit), pointer, static (h, p) => h.OnDrop(p));
        if (pointer.IsDragging) handlers.Tell<IDrag, PointerData>(pointer.Dragged, pointer, static (h, p) => h.OnEndDrag(p));
        Enter(pointer, null);
    }

    /// <summary>Once a press, so that nobody hears twice of one lift.</summary>
    void TellUp(PointerData pointer)
    {
        if (pointer.IsLifted) return;
        pointer.IsLifted = true;
        handlers.Tell<IPointerUp, PointerData>(pointer.Pressed, pointer, static (h, p) => h.OnPointerUp(p));
    }

    void Turn(Vector2 notches, Vector2 pixels) =>
        handlers.Tell<IWheel, Vector2>(Handlers.Nearest<IWheel>(Topmost(pixels)), notches, static (h, n) => h.OnWheel(n));

    /// <summary>Finds what lies under the finger now.</summary>
    void Look(PointerData pointer)
    {
        pointer.LastFrame = world.Clock.Frame;
        Enter(pointer, pointer.Hit = Topmost(pointer.Pixels));
    }

    void Enter(PointerData pointer, SceneObject? hit)
    {
        var before = pointer.Entered;
        if (IsSame(before, hit)) return;
        var now = pointer.Entered = [];
        for (var o = hit; o != null; o = o.Parent) now.Add(o);
        foreach (var o in before)
            if (!now.Contains(o)) handlers.Tell<IPointerExit, PointerData>(o, pointer, static (h, p) => h.OnPointerExit(p));
        foreach (var o in now)
            if (!before.Contains(o)) handlers.Tell<IPointerEnter, PointerData>(o, pointer, static (h, p) => h.OnPointerEnter(p));
    }

    static bool IsSame(List<SceneObject> entered, SceneObject? hit)
    {
        int i = 0;
        for (var o = hit; o != null; o = o.Parent, i++)
            if (i >= entered.Count || entered[i] != o) return false;
        return i == entered.Count;
    }

    PointerData? Find(int id)
    {
        foreach (var pointer in held)
            if (pointer.Id == id) return pointer;
        return null;
    }

    void TellPressing(PointerData pointer)
    {
        try { Pressing.Tell(hear => hear(pointer)); }
        catch (Exception error) { world.Log.Error($"a listener failed at a press: {error}"); }
    }

    internal SceneObject? Topmost(Vector2 pixels)
    {
        FindHits(pixels);
        return hits.Count > 0 ? hits[0].Object : null;
    }

    void FindHits(Vector2 pixels)
    {
        var away = Vector2.Abs(pixels - world.View.PixelMiddle) - world.View.ViewportPixels / 2;
        if (away.X > 0 || away.Y > 0) hits.Clear();
        else seen.Hit(world.View.ScreenToCanvas(pixels), hits);
    }
}
