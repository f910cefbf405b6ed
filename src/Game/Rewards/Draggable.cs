using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>
/// A sticker that waits in the strip. Let go over the board it stays there; anywhere else it is simply back in the strip. One at a time: a second finger finds
/// nothing to take.
/// </summary>
public sealed class Draggable : Grabbable
{
    public StickerDropZone Board { get; set; } = null!;

    /// <summary>A press is only told, and nothing is carried.</summary>
    public bool isUsedForClick { get; set; }

    protected override SceneObject CarryLayer => Board.CarryLayer;

    /// <summary>Stars follow it, and never hide it.</summary>
    protected override void Adorn(Carried carried) => World.Effects.Spawn("Sticker_trail", carried.Object).Object.MakeFirst();

    protected override bool OnPressed()
    {
        if (!InputController.canInput || Board.Held.Exists()) return false;
        if (isUsedForClick) Board.TellTouch(this);
        return !isUsedForClick;
    }

    protected override void OnTaken() => Board.Hold(this);

    protected override void OnReleased() => Board.Hold(null);

    protected override bool OnLetGo(SceneObject look)
    {
        var point = look.CanvasPosition;
        if (Board.PlaceFor(point) is not { } place)
        {
            Nod();
            return false;
        }
        Object.SetParent(place, keepPlace: false);
        Object.AnchorMin = Object.AnchorMax = new(.5f);
        (Object.CanvasPosition, Object.Scale) = (point, look.Scale);
        Board.PostObjectMatched(this, place);
        Destroy();
        return true;
    }

    /// <summary>It felt the finger, and would like to be carried.</summary>
    void Nod()
    {
        Object.KillAnimations();
        Object.Scale = Vector2.One;
        Object.PunchScale(new(.25f), .5f, 4, 0).Delay(Carried.HomeSeconds);
    }
}
