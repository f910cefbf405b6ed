using System.Numerics;

namespace Pemko.Game.Modes.Making;

/// <summary>How things get from a small hand to where they belong.</summary>
static class Moves
{
    /// <summary>A thing goes on from where it was let go.</summary>
    internal static Animation Bring(this SceneObject thing, SceneObject parent, Vector2 place, float seconds, float turn = 0, float scale = 1)
    {
        thing.SetParent(parent, keepPlace: true);
        thing.AnimateScale(scale, seconds);
        thing.AnimateRotation(turn, seconds);
        return thing.AnimateAnchoredPosition(place, seconds);
    }
}
