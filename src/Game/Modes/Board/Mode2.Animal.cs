using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

public sealed partial class Mode2
{
    /// <summary>The found animal comes to the middle, alone, and is heard.</summary>
    IEnumerator<Wait> AnimationforLevelcomplete(SceneObject found)
    {
        foreach (var other in cards)
        {
            if (other == found) continue;
            other.AnimateScale(0, .5f).Ease(Ease.BackIn);
            yield return Wait.Seconds(.1);
        }
        yield return Wait.Seconds(.2);
        found.Need("Img_check").Active = false;
        found.AnimateScale(1.2f, .3f).Ease(Ease.BackOut);
        found.AnimatePosition(Object.Position, .3f).Ease(Ease.Linear).OnComplete(() =>
        {
            BoardMotion.BeGlad(found.Need("Image"));
            World.Effects.Spawn("board_particles", found);
        });
        BackgroundMusicController.Instance.DoFadebackGroundMusic();
        yield return Wait.Seconds(1.5);
        var animal = ActivityModel.IdOf(found.Need<Picture>("Image").Sprite!).ToLowerInvariant();
        if (World.Resources.Has($"Sounds/Animal sounds/{animal}_1"))
            BackgroundMusicController.Instance.StartRoutine(
                BackgroundMusicController.Instance.PlayClip(World.Sounds.Find($"Animal sounds/{animal}_1"), BackgroundMusicController.SoundType.vocal, 0, false));
    }
}
