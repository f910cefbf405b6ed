namespace Pemko.Game.DragDrop;

/// <summary>
/// A piece that goes where a finger takes it, or from which one draws a line. Who is quick is on the next one while the board still rests, and shall not have to do
/// it twice: a finger that is still down when the rest ends has the piece from then on, and what it brought to its right place meanwhile goes there then.
/// </summary>
public abstract class MovedPiece : Piece, IDrag
{
    PointerData? early;

    /// <summary>The one that has it, whether it moves or not.</summary>
    private protected PointerData? Finger { get; set; }

    /// <summary>Off when it has found its place, or hangs on a finger already.</summary>
    private protected virtual bool CanMove => true;

    /// <summary>Nothing rests, and no other finger moves something.</summary>
    private protected virtual bool IsBoardFree => Host.AcceptsTouch;

    public void OnBeginDrag(PointerData pointer)
    {
        if (Finger != pointer || !CanMove) return;
        if (IsBoardFree) Begin(pointer);
        else early = pointer;
    }

    public abstract void OnDrag(PointerData pointer);

    public abstract void OnEndDrag(PointerData pointer);

    /// <summary>The finger takes it along.</summary>
    private protected abstract void Begin(PointerData pointer);

    /// <summary>From now on this finger may move it.</summary>
    private protected virtual void Take(PointerData pointer)
    {
        Finger = pointer;
        Host.FindTriedQuestion(Object)?.CountTouch();
        Host.DisableHelp();
    }

    /// <summary>What is under this finger, if the piece belongs there.</summary>
    private protected virtual IDrop? GoalUnder(PointerData pointer) => null;

    /// <summary>The finger has it at once, or as soon as the board takes touches again and no other finger has a piece.</summary>
    /// <returns>whether it has it now</returns>
    private protected bool TakeSoon(PointerData pointer)
    {
        bool isFree = Host.AcceptsTouch;
        early = isFree ? null : pointer;
        if (isFree) Take(pointer);
        return isFree;
    }

    protected override void OnFrame()
    {
        if (early is not { } finger) return;
        bool isDown = World.Pointers.Held.Contains(finger);
        if (!isDown && (!finger.IsDragging || finger.IsBrokenOff || GoalUnder(finger) == null)) early = null;
        else if (!isDown || !OnlyLies(finger)) GoOn(finger, isDown);
    }

    protected override void OnDisabled() => early = Finger = null;

    /// <summary>A hand that leans on a piece, and wants nothing of it. Who waits with one at its place does.</summary>
    static bool OnlyLies(PointerData finger) => finger is { IsResting: true, Dragged: { } piece } && piece.Contains(piece.FromCanvas(finger.CanvasPosition));

    void GoOn(PointerData finger, bool isDown)
    {
        bool waitsAtPlace = isDown && finger.IsResting;
        if (!waitsAtPlace && World.Pointers.Held.Any(OnlyLies)) World.Pointers.LetGoResting();
        if (!Host.AcceptsTouch) return;
        early = null;
        if (!CanMove) return;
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
