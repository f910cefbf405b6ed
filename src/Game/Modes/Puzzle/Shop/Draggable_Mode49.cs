using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>A thing on a belt. Where it is when it is let go decides, not where the finger is.</summary>
public sealed class Draggable_Mode49 : Grabbable
{
    static ActivityView Host => ActivityView.Instance!;
    static ActivityModel Model => ActivityModel.Instance!;
    static SuperMarketMode_MainContent Shop => SuperMarketMode_MainContent.Instance!;

    /// <summary>Its shape.</summary>
    public string dragStartValue => Assortment.ShapeOf(Object.Need<Picture>().SpriteName);

    protected override SceneObject CarryLayer => Host.DragLayer;
    protected override void Adorn(Carried carried) => World.Effects.Spawn("Dragselect", carried.Look);

    protected override bool WaitsForStart => true;

    protected override bool OnPressed() => Host.AcceptsTouch;

    protected override void OnTaken()
    {
        Model.SelectedObj = Object;
        Shop.PickUp();
    }

    protected override void BreakOff()
    {
        base.BreakOff();
        Shop.GoOn();
    }

    protected override void OnReleased()
    {
        if (Model.SelectedObj == Object) Model.SelectedObj = null;
    }

    protected override bool OnLetGo(SceneObject look)
    {
        (Object.Scale, Object.Rotation) = (look.Scale, look.Rotation);
        Shop.LetGo(this, look.CanvasMiddle, look.Size * look.Scale, look.CanvasMiddle - Lift);
        return true;
    }
}
