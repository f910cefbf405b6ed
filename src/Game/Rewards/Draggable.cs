using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>
/// A sticker that waits in the strip. As soon as it is pressed it hangs on the finger, and let go over the board it stays there; anywhere else it is simply
/// back in the strip. One at a time: a second finger finds nothing to take.
/// </summary>
public sealed class Draggable : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>Above the finger, which would hide it.</summary>
    static readonly Vector2 lift = new(0, 13);

    PointerData? finger;
    Carried? carried;

    public StickerDropZone Board { get; set; } = null!;

    void IDrag.OnDragPossible(PointerData pointer) => pointer.DragsAtOnce = true;

    public void OnPointerDown(PointerData pointer)
    {
        if (!InputController.canInput || Board.Held.Exists()) return;
        finger = pointer;
        Board.Hold(this);
        carried = World.Templates.Create("Prefabs/Boards/Carried", Board.CarryLayer).Need<Carried>();
        carried.Take(Object, pointer.CanvasPosition + lift);
        World.Effects.Spawn("Sticker_trail", carried.Look);
        Show(false);
    }

    public void OnBeginDrag(PointerData pointer) => OnDrag(pointer);

    public void OnDrag(PointerData pointer)
    {
        if (finger == pointer) carried?.Follow(pointer.CanvasPosition + lift);
    }

    public void OnEndDrag(PointerData pointer) { }

    public void OnPointerUp(PointerData pointer)
    {
        if (finger != pointer || carried is not { } held) return;
        var (point, scale) = (held.Look.CanvasPosition, held.Look.Scale);
        PutBack();
        if (Board.PlaceFor(point) is not { } place)
        {
            Nod();
            return;
        }
        Object.SetParent(place, keepPlace: false);
        Object.AnchorMin = Object.AnchorMax = new(.5f);
        (Object.CanvasPosition, Object.Scale) = (point, scale);
        Board.PostObjectMatched(this, place);
        Destroy();
    }

    protected override void OnDisabled() => PutBack();

    void PutBack()
    {
        if (carried.Exists()) carried.Object.Destroy();
        if (finger != null) Board.Hold(null);
        (finger, carried) = (null, null);
        Show(true);
    }

    /// <summary>It felt the finger, and would like to be carried.</summary>
    void Nod()
    {
        Object.KillAnimations();
        Object.Scale = Vector2.One;
        Object.PunchScale(new(.25f), .5f, 4, 0);
    }

    void Show(bool shown) => Object.Need<Group>().Opacity = shown ? 1 : 0;
}
