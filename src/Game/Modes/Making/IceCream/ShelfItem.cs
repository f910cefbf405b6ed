using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>A thing on the shelf that can be taken again: when its work is done, or another one takes its place, it is back there.</summary>
public sealed class ShelfItem : Component
{
    string name = "";
    SceneObject home = null!;
    Vector2 place, size, scale;

    protected override void OnCreated() => (name, home, place, size, scale) = (Object.Name, Object.Parent!, Object.AnchoredPosition, Object.SizeDelta, Object.Scale);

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
