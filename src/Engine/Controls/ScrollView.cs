using System.Numerics;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>
/// Moves content that is larger than the rectangle that shows it. A drag across its axis belongs to whatever lies further up, such as a pager around a list.
/// The viewport needs a mask to cut the content off, and something that takes touches.
/// </summary>
public sealed class ScrollView : Component, IDrag, IWheel
{
    readonly Glide x = new(), y = new();
    Vector2 grip, told;
    PointerData? finger;
    bool passesOn;

    /// <summary>A finger that moved other content before must press anew.</summary>
    public SceneObject? Content
    {
        get;
        set
        {
            if (field != value) finger = null;
            field = value;
            if (value != null) value.MovesByPixels = true;
        }
    }

    /// <summary>The rectangle that shows the content; none: the parent of the content.</summary>
    public SceneObject? Viewport { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Off while code moves the content: fingers, the wheel and the ends then leave it alone. A finger that had it must press anew.</summary>
    public bool FollowsFingers
    {
        get;
        set
        {
            field = value;
            if (value) return;
            Stop();
            finger = null;
        }
    } = true;

    /// <summary>How far a finger may slip, in canvas units, and still tap what lies on the content.</summary>
    public float Tremble { get; set; } = PointerData.UsualTremble;

    /// <summary>Goes on a little after a finger has let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Can be pulled beyond its ends and springs back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Canvas units for one notch of the mouse wheel.</summary>
    public float WheelStep { get; set; } = 80;

    /// <summary>
    /// Told once a frame when the content has moved, whoever moved it, with the new <see cref="Position"/>. Everything else has moved by then and nothing is
    /// drawn yet, so far layers can follow without a lag, and a listener may hold the content at its ends.
    /// </summary>
    public event Action<Vector2>? Moved;

    /// <summary>Which part of the content shows: 0 is the left or lower end, 1 the right or upper one.</summary>
    public Vector2 Position
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition { get => Range(0).Position; set => Show(0, value); }

    public float VerticalPosition { get => Range(1).Position; set => Show(1, value); }

    /// <summary>The part of the content's height that shows at once; 1 when there is nothing to scroll.</summary>
    internal float SeenShare => Range(1) is { Size: > 0 } range ? MathF.Min(1, range.View / range.Size) : 1;

    public void Stop()
    {
        x.Stop();
        y.Stop();
    }

    /// <summary>Brings an item of the content to the middle, as far as the ends allow.</summary>
    public void Centre(SceneObject item)
    {
        if (View is not { } view) return;
        Stop();
        var way = view.LowerLeft + view.Size / 2 - view.FromCanvas(item.CanvasMiddle);
        for (int axis = 0; axis < 2; axis++)
            if (Scrolls(axis)) MoveTo(axis, Range(axis).Clamp(Range(axis).Start + way[axis]));
    }

    public void OnDragPossible(PointerData pointer)
    {
        if (FollowsFingers) Stop();
        if (pointer.IsPassedOn) return;
        pointer.Tremble = Tremble;
        World.Pointers.PassOn(Object, pointer, static (above, p) => above.OnDragPossible(p));
    }

    public void OnBeginDrag(PointerData pointer)
    {
        var way = Vector2.Abs(pointer.Pixels - pointer.PressPixels);
        bool across = !Horizontal && way.X > way.Y || !Vertical && way.Y > way.X;
        passesOn = across && !pointer.IsPassedOn;
        if (passesOn) World.Pointers.PassOn(Object, pointer, static (above, p) => above.OnBeginDrag(p));
        if (across || !FollowsFingers || View is not { } view) return;
        finger = pointer;
        grip = new Vector2(Range(0).Start, Range(1).Start) - view.FromCanvas(pointer.CanvasPosition);
    }

    public void OnDrag(PointerData pointer)
    {
        if (passesOn) World.Pointers.PassOn(Object, pointer, static (above, p) => above.OnDrag(p));
        if (finger != pointer || !FollowsFingers || View is not { } view) return;
        var wanted = grip + view.FromCanvas(pointer.CanvasPosition);
        for (int axis = 0; axis < 2; axis++)
            if (Scrolls(axis)) MoveTo(axis, Range(axis).Pull(wanted[axis], Elastic));
    }

    public void OnEndDrag(PointerData pointer)
    {
        if (passesOn) World.Pointers.PassOn(Object, pointer, static (above, p) => above.OnEndDrag(p));
        passesOn = false;
        if (finger == pointer) finger = null;
    }

    public void OnWheel(Vector2 notches)
    {
        if (!FollowsFingers) return;
        if (Vertical) y.Push(-notches.Y * WheelStep);
        float aside = Object.ToCanvas.M11 < 0 ? notches.X : -notches.X;         // in a mirrored page
        if (Horizontal) x.Push((notches.X != 0 || Vertical ? aside : notches.Y) * WheelStep);
    }

    protected override void OnEnabled() => World.Service<ScrollSteps>().Add(this);

    protected override void OnStarted() => told = Position;

    protected override void OnFrame()
    {
        if (!FollowsFingers) return;
        Step(0, x);
        Step(1, y);
    }

    internal void TellMoved()
    {
        var now = Position;
        if (now == told || !IsStarted) return;
        told = now;             // a listener that fails isn't called again in every frame
        Moved?.Invoke(now);
        told = Position;        // where the listeners have left it
        if (told != now) Stop();        // held back: that was no movement to glide on with
    }

    protected override void OnDisabled()
    {
        World.Service<ScrollSteps>().Remove(this);
        Stop();
        finger = null;
        passesOn = false;
    }

    SceneObject? View => Content.Exists() ? Viewport ?? Content.Parent : null;

    bool Scrolls(int axis) => axis == 0 ? Horizontal : Vertical;

    void Step(int axis, Glide glide)
    {
        if (!Scrolls(axis) || View == null) return;
        var range = Range(axis);
        if (finger != null) glide.Follow(range.Start, World.Clock.Delta);
        else MoveTo(axis, glide.Step(range, World.Clock.Delta, Inertia, Elastic));
    }

    void Show(int axis, float position)
    {
        if (View == null) return;
        (axis == 0 ? x : y).Stop();
        MoveTo(axis, Range(axis).At(position));
    }

    void MoveTo(int axis, float start)
    {
        float before = Range(axis).Start;
        if (start == before) return;
        var way = Vector2.Zero;
        way[axis] = start - before;
        Content!.AnchoredPosition += way;
    }

    ScrollRange Range(int axis)
    {
        if (View is not { } view) return default;
        float scale = Content!.Scale[axis], start = (Content.LocalPosition + Content.LowerLeft * scale)[axis];
        return new(start - Content.Parent!.LowerLeft[axis], Content.Size[axis] * scale, view.Size[axis], Content.Pivot[axis]);
    }
}
