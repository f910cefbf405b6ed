using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>
/// A thing on a belt. It is in the hand as soon as it is touched, a little above the finger, so that small fingers don't hide it; and where it is decides, not
/// where the finger is.
/// </summary>
public sealed class Draggable_Mode49 : Piece, IPointerDown, IPointerUp, IDrag
{
    static readonly Vector2 dragOffset = new(0, 13);

    PointerData? finger;
    Carried? carried;

    static ActivityView Host => ActivityView.Instance!;

    static ActivityModel Model => ActivityModel.Instance!;

    /// <summary>Its shape.</summary>
    public string dragStartValue => Assortment.ShapeOf(Object.Need<Picture>().SpriteName);

    public void OnPointerDown(PointerData pointer)
    {
        if (!Host.AcceptsTouch) return;
        finger = pointer;
        Model.SelectedObj = Object;
        carried = World.Templates.Create("Prefabs/Boards/Carried", Host.DragLayer).Need<Carried>();
        carried.Take(Object, pointer.CanvasPosition + dragOffset);
        World.Effects.Spawn("Dragselect", carried.Look);
        Object.Need<Group>().Opacity = 0;
        Shop.PickUp();
    }

    public void OnDragPossible(PointerData pointer) => pointer.DragsAtOnce = true;

    public void OnBeginDrag(PointerData pointer) => OnDrag(pointer);

    public void OnDrag(PointerData pointer)
    {
        if (finger == pointer) carried?.Follow(pointer.CanvasPosition + dragOffset);
    }

    public void OnEndDrag(PointerData pointer) { }

    public void OnPointerUp(PointerData pointer)
    {
        if (finger != pointer || !carried.Exists()) return;
        var look = carried.Look;
        var (place, size) = (look.CanvasMiddle, look.Size * look.Scale);
        (Object.Scale, Object.Rotation) = (look.Scale, look.Rotation);
        Forget();
        Shop.LetGo(this, place, size);
    }

    protected override void OnDisabled() => Forget();

    SuperMarketMode_MainContent Shop => SuperMarketMode_MainContent.Instance!;

    void Forget()
    {
        finger = null;
        if (!carried.Exists()) return;
        carried.Object.Destroy();
        carried = null;
        Object.Need<Group>().Opacity = 1;
        if (Model.SelectedObj == Object) Model.SelectedObj = null;
    }
}
