using System.Numerics;
using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>
/// A thing on the shelf that can be taken again: when its work is done, or another one takes its place, it is back there. On the shelf it is small, so in the
/// hand it grows and hangs above the finger.
/// </summary>
public sealed class ShelfItem : Component
{
    string name = "";
    SceneObject home = null!;
    Vector2 place, size, scale;

    protected override void OnCreated()
    {
        (name, home, place, size, scale) = (Object.Name, Object.Parent!, Object.AnchoredPosition, Object.SizeDelta, Object.Scale);
        var piece = Object.Need<DragStart>();
        (piece.IsTakenAtOnce, piece.Larger, piece.Lift) = (true, 1.2f, 19);
    }

    public void GoHome()
    {
        Object.KillAnimations();
        Object.SetParent(home, keepPlace: false);
        (Object.Name, Object.AnchoredPosition, Object.SizeDelta, Object.Rotation, Object.Scale) = (name, place, size, 0, Vector2.Zero);
        Object.Active = true;
        Object.Need<Group>().TakesTouches = true;
        Object.AnimateScale(scale, .4f).Ease(Ease.BackOut);
    }
}
