using Pemko.Game.ModeHost;

namespace Pemko.Game.DragDrop;

/// <summary>
/// A piece that goes where a finger takes it, or from which one draws a line. Who is quick is on the next one while the board still rests, and shall not have to do
/// it twice: a finger that is still down when the rest ends has the piece from then on, and what it brought to its right place meanwhile goes there then.
/// </summary>
public abstract class MovedPiece : Piece, IDrag
{
    PointerData? early;

    public abstract void OnBeginDrag(PointerData pointer);

    public abstract void OnDrag(PointerData pointer);

    public abstract void OnEndDrag(PointerData pointer);

    /// <summary>From now on this finger may move it.</summary>
    private protected abstract void Take(PointerData pointer);

    /// <summary>What is under this finger, if the piece belongs there.</summary>
    private protected abstract IDrop? GoalUnder(PointerData pointer);

    /// <summary>The finger has it at once, or as soon as the board takes touches again and no other finger has a piece.</summary>
    /// <returns>whether it has it now</returns>
    private protected bool TakeSoon(PointerData pointer)
    {
        bool isFree = Host.AcceptsTouch;
        early = isFree ? null : pointer;
        if (isFree) Take(pointer);
        return isFree;
    }

    /// <summary>This finger was on it in time, but another one moved first.</summary>
    private protected void Expect(PointerData pointer) => early = pointer;

    protected override void OnFrame()
    {
        if (early is not { } finger) return;
        bool isDown = World.Pointers.Held.Contains(finger);
        if (!isDown && (!finger.IsDragging || finger.IsBrokenOff || GoalUnder(finger) == null)) early = null;
        else if (!isDown || !OnlyLies(finger)) GoOn(finger, isDown);
    }

    protected override void OnDisabled() => early = null;

    /// <summary>A hand that leans on a piece, and wants nothing of it. Who waits with one at its place does.</summary>
    static bool OnlyLies(PointerData finger) => finger is { IsResting: true, Dragged: { } piece } && piece.Contains(piece.FromCanvas(finger.CanvasPosition));

    void GoOn(PointerData finger, bool isDown)
    {
        bool waitsAtPlace = isDown && finger.IsResting;
        if (!waitsAtPlace && World.Pointers.Held.Any(OnlyLies)) World.Pointers.LetGoResting();
        if (!Host.AcceptsTouch) return;
        early = null;
        Take(finger);
        if (!finger.IsDragging) return;
        OnBeginDrag(finger);
        if (isDown) OnDrag(finger);
        else
        {
            GoalUnder(finger)?.OnDrop(finger);
            OnEndDrag(finger);
        }
    }
}
