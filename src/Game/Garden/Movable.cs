/*
 * Lets one finger carry a thing and sets it down on one of the garden's lines. Begin notes the
 * grip, the first Pass stops the scrolling and changes the drawing order, OnFrame follows the
 * finger, and End chooses a ground and lets the thing fall there. It counts as carried only while
 * still is set.
 */
using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

/// <summary>A mushroom or a flower that a child plants somewhere else.</summary>
public sealed class Movable : OneFinger
{
    const int OrderInHand = 26;
    const float LeftEnd = 300, Edge = 60;

    Vector2 grip, finger;
    Vector2? behind;
    IDisposable? still;

    static BackGroundMoving Garden => BackGroundMoving.Instance!;

    protected override float Tremble => Garden.Tremble;

    protected override bool Begin(Vector2 place)
    {
        grip = Object.CanvasPosition - place;
        return InputController.canInput;
    }

    protected override void Pass(Vector2 place)
    {
        finger = place;
        if (still != null) return;
        (still, behind) = (Garden.HoldScroll(), null);
        Object.KillAnimations();
        Object.Need<SubCanvas>().Order = OrderInHand;
    }

    protected override void OnFrame()
    {
        if (still != null) Follow();
    }

    protected override void End()
    {
        // Without a Pass nothing was carried, so place and order stay as they are.
        if (still == null) return;
        Follow();
        Abandon();
        var place = Garden.PlaceOf(Object);
        // Tries the ground below first, then those after it in Grounds, until the thing would not
        // be hidden; failing that, the last one.
        var ground = Garden.Grounds.SkipWhile(ground => ground != Garden.GroundBelow(place)).FirstOrDefault(ground => !IsHidden(place with { Y = ground.Y })) ?? Garden.Grounds[^1];
        Object.Need<SubCanvas>().Order = ground.Order;
        Object.AnimateAnchoredPosition(new(MathF.Max(place.X, LeftEnd), ground.Y), .3f).Ease(Ease.BounceOut);
    }

    void Follow()
    {
        var half = Garden.Viewport.Size / 2 - new Vector2(Edge);
        var place = Vector2.Clamp(finger + grip, -half, half);
        // The gap at the first frame shrinks by a factor that depends on elapsed time, so the
        // thing glides to the finger equally fast at any frame rate.
        behind = (behind ?? Object.CanvasPosition - place) * MathF.Exp(-CharacterDragControl.CatchUp * World.Clock.Delta);
        Object.CanvasPosition = place + behind.Value;
    }

    /// <summary>Something stands before it, or takes its touches.</summary>
    bool IsHidden(Vector2 place) => Garden.IsCovered(place, Object.Size.Y / 2) || World.Boxes.At(Vector2.Transform(place + new Vector2(0, Object.Size.Y / 2), Garden.Content.ToCanvas) / SceneObject.UnitsPerWorldUnit)
        .Any(box => box.Get<Toy>() != null && Garden.PlaceOf(box.Object).Y <= place.Y);

    protected override void Abandon()
    {
        still?.Dispose();
        still = null;
    }
}
