using Pemko.Game.ModeHost;

namespace Pemko.Game.DragDrop;

/// <summary>A picture on a board that only shows something. Children touch everything: it gives way like all others.</summary>
public sealed class Bystander : Piece, IPointerDown, IPointerUp
{
    public void OnPointerDown(PointerData pointer)
    {
        GiveWay(true);
        ActivityView.Instance?.Play(ActivityModel.Instance?.pickUpClip);
    }

    public void OnPointerUp(PointerData pointer) => GiveWay(false);
}
