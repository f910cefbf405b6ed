using Pemko.Game.Characters;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>How a fun activity ends.</summary>
public sealed partial class GameplayUI
{
    /// <summary>Confetti flies, the full bar beats, and Pemko comes in and whistles. Started by the activity, so that it ends with it.</summary>
    public IEnumerator<Wait> FunModeCompleteAnimation(SceneObject bar, SceneObject board)
    {
        World.Effects.Spawn("confetti_levelComplete", board, new(0, 80));
        World.Effects.Spawn("board_particles", bar);
        bar.Parent!.AnimateScale(1.1f, .5f).Ease(Ease.Linear).PingPong();
        BackgroundMusicController.Instance.LevelCompletedMusic();
        if (LionSpineAnimationController.Instance is not { } pemko) yield break;
        EnableLionCanvas();
        pemko.setSideEntryFlagDisable();
        pemko.SideStepIn();
        yield return Wait.Seconds(.5);
        pemko.OnCompleteAnimationTouchNumber();
    }
}
