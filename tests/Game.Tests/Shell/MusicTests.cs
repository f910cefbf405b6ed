using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class MusicTests : EmptyWorld
{
    readonly SoundSource source;

    public MusicTests()
    {
        world.Provide<ISoundOutput>(new SilentOutput());
        source = new SceneObject("Music").Add<SoundSource>();
        (source.Clip, source.Loop) = (SoundClip.Parse("music/home"), true);
        var music = new SceneObject("Player").Add<BackgroundMusicController>();
        (music.BackgroundSource, music.MainMenuMusic, music.GamePlayMusic) = (source, source.Clip, SoundClip.Parse("music/play"));
        Play(1);
    }

    [Theory]
    [InlineData(.2)]
    [InlineData(.7)]
    public void Music_that_is_switched_off_between_two_tunes_stays_off_and_comes_back_as_loud_as_before(double after)
    {
        BackgroundMusicController.Instance.startGamePlayMusic(.5f);
        Play(after);
        AudioManager.Instance.SetMusicStatus(false);
        Play(3);
        Assert.False(source.IsPlaying);
        AudioManager.Instance.SetMusicStatus(true);
        Play(3);
        Assert.Equal((true, 1), (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void The_home_tune_does_not_begin_for_a_family_that_wants_none()
    {
        BackgroundMusicController.Instance.startGamePlayMusic(.5f);
        Play(3);
        Assert.Equal("music/play", source.Clip!.Name);
        StackManager.Instance.StartRoutine(BackgroundMusicController.Instance.MainMenuBackgroundMusic(true));
        Play(2);
        AudioManager.Instance.SetMusicStatus(false);
        Play(3);
        Assert.Equal(("music/home", false), (source.Clip!.Name, source.IsPlaying));
    }
}
