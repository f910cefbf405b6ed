using Pemko.Game.ModeHost;

namespace Pemko.Game.DragDrop;

/// <summary>Something on a board that answers a finger. It gives way at once, before anyone knows whether the finger will move, and even while the board rests.</summary>
public abstract class Piece : Component, ILook
{
    const float Pressed = .92f, SecondsIn = .08f, SecondsOut = .35f;

    public float Zoom { get; private set; } = 1;

    private protected static ActivityView Host => ActivityView.Instance!;

    private protected static ActivityModel Model => ActivityModel.Instance!;

    private protected void GiveWay(bool pressed)
    {
        if (pressed) World.Pointers.LetGoResting();
        this.KillAnimations();
        this.Animate(piece => piece.Zoom, (piece, zoom) => piece.Zoom = zoom, pressed ? Pressed : 1, pressed ? SecondsIn : SecondsOut)
            .Ease(pressed ? Ease.QuadOut : Ease.ElasticOut);
    }
}
