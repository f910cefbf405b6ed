using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>
/// All touches with their phases, whatever lies under them: ask <see cref="Touch.IsOn"/>. Each is seen to begin and to end in frames of its own: a tap
/// shorter than a frame ends in the next one.
/// </summary>
public sealed class Touches
{
    readonly List<Touch> now = [];
    readonly HashSet<int> down = [];            // as the device tells it
    List<InputEvent> early = [], late = [];     // came too soon for this frame, and for the last one

    public Touches(World world) => world.AddStep(FramePhase.Input, BeginFrame);

    public IReadOnlyList<Touch> Now => now;

    void BeginFrame()
    {
        now.RemoveAll(IsOver);
        for (int i = 0; i < now.Count; i++) now[i] = now[i] with { Phase = TouchPhase.Stationary };
        (early, late) = (late, early);
        foreach (var input in late) Take(input);
        late.Clear();
    }

    /// <summary>A finger that goes down twice has left in between, even if nobody said so.</summary>
    internal void Handle(in InputEvent input)
    {
        if (input.Kind == InputKind.PointerDown && !down.Add(input.Pointer)) Take(InputEvent.Touch(InputKind.PointerCancel, default, input.Pointer));
        if (input.Kind is InputKind.PointerUp or InputKind.PointerCancel) down.Remove(input.Pointer);
        Take(input);
    }

    internal void LetGo()
    {
        foreach (int id in down.ToArray()) Handle(InputEvent.Touch(InputKind.PointerCancel, default, id));
    }

    void Take(in InputEvent input)
    {
        int at = IndexOf(input.Pointer);
        if (MustWait(input, at)) early.Add(input);
        else if (input.Kind == InputKind.PointerDown) now.Add(new(input.Pointer, input.Position, TouchPhase.Began));
        else if (at >= 0 && !IsOver(now[at])) now[at] = new(input.Pointer, Place(input, now[at]), Next(input.Kind, now[at].Phase));     // a mouse moves on after its touch
    }

    static bool IsOver(Touch touch) => touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;

    bool MustWait(in InputEvent input, int at)
    {
        foreach (var waiting in early)
            if (waiting.Pointer == input.Pointer) return true;
        if (at < 0) return false;
        return input.Kind == InputKind.PointerDown || now[at].Phase == TouchPhase.Began && input.Kind != InputKind.PointerMove;
    }

    static Vector2 Place(in InputEvent input, Touch before) => input.Kind == InputKind.PointerCancel ? before.Pixels : input.Position;

    static TouchPhase Next(InputKind kind, TouchPhase before) => kind switch
    {
        InputKind.PointerUp => TouchPhase.Ended,
        InputKind.PointerCancel => TouchPhase.Cancelled,
        _ => before == TouchPhase.Began ? before : TouchPhase.Moved,
    };

    int IndexOf(int id)
    {
        for (int i = 0; i < now.Count; i++)
            if (now[i].Id == id) return i;
        return -1;
    }
}
