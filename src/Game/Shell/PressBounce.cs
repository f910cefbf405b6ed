using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>A pressed control gives way and swings back, first in height, then in width.</summary>
static class PressBounce
{
    internal static void Play(SceneObject target, float delay, float width, float height)
    {
        float side = target.Scale.X < 0 ? -1 : 1;       // in Arabic some rows are turned round, and what lies in them is turned back
        target.AnimateScale(new Vector2(side * .96f, .96f), .05f).Delay(delay).OnComplete(() =>
        {
            target.AnimateScaleY(height, .07f).OnComplete(() => target.AnimateScaleY(1, .18f));
            target.AnimateScaleX(side * width, .15f).OnComplete(() => target.AnimateScaleX(side, .1f));
        });
    }

    /// <summary>A popup opens when the control that opens it has done its bounce.</summary>
    internal static void Then(SceneObject target, float delay, Action<bool>? callback) =>
        target.Sequence().Wait(delay + .35f).OnComplete(() => callback?.Invoke(true));
}
