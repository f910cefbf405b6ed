using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>A pressed control gives way and swings back, first in height, then in width.</summary>
static class PressBounce
{
    internal static void Play(SceneObject target, float delay, float width, float height, bool isTurned = false)
    {
        float side = isTurned || target.Scale.X < 0 ? -1 : 1;       // in Arabic some rows are turned round, and what lies in them is turned back
        float up = isTurned ? -1 : 1;
        target.AnimateScale(new Vector2(side * .96f, up * .96f), .05f).Delay(delay).OnComplete(() =>
        {
            target.AnimateScaleY(up * height, .07f).OnComplete(() => target.AnimateScaleY(up, .18f));
            target.AnimateScaleX(side * width, .15f).OnComplete(() => target.AnimateScaleX(side, .1f));
        });
    }

    /// <summary>A popup opens when the control that opens it has done its bounce.</summary>
    internal static void Then(SceneObject target, float delay, Action<bool>? callback) =>
        target.Sequence().Wait(delay + .35f).OnComplete(() => callback?.Invoke(true));
}
