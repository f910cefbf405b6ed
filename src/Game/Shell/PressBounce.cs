namespace Pemko.Game.Shell;

/// <summary>A pressed control gives way and swings back, first in height, then in width.</summary>
static class PressBounce
{
    internal static void Play(SceneObject target, float delay, float width, float height) =>
        target.AnimateScale(.96f, .05f).Delay(delay).OnComplete(() =>
        {
            target.AnimateScaleY(height, .07f).OnComplete(() => target.AnimateScaleY(1, .18f));
            target.AnimateScaleX(width, .15f).OnComplete(() => target.AnimateScaleX(1, .1f));
        });

    /// <summary>A popup opens when the control that opens it has done its bounce.</summary>
    internal static void Then(SceneObject target, float delay, Action<bool>? callback) =>
        target.Sequence().Wait(delay + .35f).OnComplete(() => callback?.Invoke(true));
}
