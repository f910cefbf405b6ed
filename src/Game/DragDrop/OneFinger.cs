using System.Numerics;

namespace Pemko.Game.DragDrop;

/// <summary>Follows one finger from its press to its lift. A second finger changes nothing, and a quick one skips nothing that lies on its way.</summary>
public abstract class OneFinger : Component, IPointerDown, IPointerUp, IDrag
{
    const float Step = 12;

    PointerData? finger;
    Vector2 last;

    /// <summary>How far the finger may slip and still only tap. Who draws has none.</summary>
    protected virtual float Tremble => 0;

    /// <summary>A finger that came too early begins when it moves, as soon as it may. Not where it matters where it began.</summary>
    protected virtual bool WaitsForStart => false;

    public void OnDragPossible(PointerData pointer) => pointer.Tremble = Tremble;

    public void OnPointerDown(PointerData pointer)
    {
        if (finger != null || !Begin(pointer.CanvasPosition)) return;
        (finger, last) = (pointer, pointer.CanvasPosition);
    }

    /// <summary>A finger that went down elsewhere has come here, and from now on belongs to this. One that only rests here gives way.</summary>
    public bool TakeOver(PointerData pointer)
    {
        if (finger is { IsResting: true }) OnPointerUp(finger);
        OnPointerDown(pointer);
        if (finger != pointer) return false;
        pointer.Dragged = Object;
        return true;
    }

    public void OnBeginDrag(PointerData pointer) => OnDrag(pointer);

    public void OnDrag(PointerData pointer)
    {
        if (WaitsForStart && !pointer.IsResting) OnPointerDown(pointer);        // one that only trembles would have to give way to itself
        if (pointer != finger) return;
        var (from, to) = (last, pointer.CanvasPosition);
        last = to;
        int steps = (int)(Vector2.Distance(from, to) / Step) + 1;
        for (int i = 1; i <= steps; i++) Pass(Vector2.Lerp(from, to, i / (float)steps));
    }

    public void OnEndDrag(PointerData pointer) => OnPointerUp(pointer);

    public void OnPointerUp(PointerData pointer)
    {
        if (pointer != finger) return;
        finger = null;
        if (pointer.IsBrokenOff) BreakOff();
        else End();
    }

    protected override void OnDisabled()
    {
        if (finger == null) return;
        finger = null;
        Abandon();
    }

    /// <summary>A finger went down at this place of the canvas.</summary>
    /// <returns>whether to follow it</returns>
    protected abstract bool Begin(Vector2 place);

    protected abstract void Pass(Vector2 place);

    /// <summary>It lifted.</summary>
    protected abstract void End();

    /// <summary>The touch was taken back.</summary>
    protected virtual void BreakOff() => End();

    /// <summary>All this went away while the finger was still down: nothing is judged.</summary>
    protected virtual void Abandon() { }
}
