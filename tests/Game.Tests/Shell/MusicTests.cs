using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class MusicTests : EmptyWorld
{
    readonly SoundSource source;
    readonly BackgroundMusicController music;

    public MusicTests()
    {
        _ = MultiUserController.Instance;
        source = new SceneObject("Music").Add<SoundSource>();
        (source.Clip, source.Loop, source.Group) = (SoundClip.Parse("music/home"), true, SoundGroup.Music);
        music = new SceneObject("Player").Add<BackgroundMusicController>();
        (music.BackgroundSource, music.MainMenuMusic, music.LevelCompleted) = (source, source.Clip, SoundClip.Parse("music/level-complete"));
        (music.GamePlayMusic, music.OtherGamePlayMusic) = (SoundClip.Parse("music/play"), SoundClip.Parse("music/play-2"));
        Play(1);
    }

    string Heard => source.IsPlaying ? source.Clip!.Name : "";

    void GoHome(bool fromPlay) => music.MainMenuBackgroundMusic(fromPlay);

    [Fact]
    public void The_tune_follows_the_screen_and_those_of_play_take_turns()
    {
        GoHome(true);
        Play(.5);
        Assert.Equal(1, source.Volume);             // it is heard already
        foreach (string tune in (string[])["music/play", "music/play-2", "music/play"])
        {
            music.startGamePlayMusic(1.2f);
            Play(1.1);
            Assert.Equal(("music/home", .3f), (Heard, source.Volume));
            Play(2);
            Assert.Equal((tune, 1), (Heard, source.Volume));
            music.startGamePlayMusic(.5f);
            Play(1);
            Assert.Equal((tune, 1), (Heard, source.Volume));
            GoHome(true);
            Play(2.7);
            Assert.Equal(tune, Heard);
            Play(1.5);
        }
    }

    /// <summary>The level's flourish was on its way when the child went on.</summary>
    [Fact]
    public void Whoever_asks_last_decides()
    {
        music.LevelCompletedMusic();
        Play(.5);
        music.startGamePlayMusic(1);
        Play(20);
        Assert.Equal("music/play", Heard);
    }

    [Theory]
    [InlineData(.2)]
    [InlineData(.7)]
    public void Music_that_is_switched_off_between_two_tunes_stays_off_and_comes_back_as_loud_as_before(double after)
    {
        music.startGamePlayMusic(.5f);
        Play(after);
        AudioManager.Instance.SetMusicStatus(false);
        Play(3);
        Assert.False(source.IsPlaying);
        AudioManager.Instance.SetMusicStatus(true);
        Play(3);
        Assert.Equal((true, 1), (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void A_film_within_a_room_holds_the_music_without_changing_the_childs_switch()
    {
        var room = AudioManager.Instance.HoldMusic();
        using (AudioManager.Instance.HoldMusic()) Play(.1);
        Play(.1);
        Assert.Equal((false, true), (source.IsPlaying, FamilySwitch.Music.IsOn));
        room.Dispose();
        Assert.True(source.IsPlaying);
        FamilySwitch.Music.IsOn = false;
        AudioManager.Instance.HoldMusic().Dispose();
        Assert.Equal((false, false), (source.IsPlaying, AudioManager.Instance.MusicStatus));
    }

    /// <summary>The tune of the home screen was on its way when the child went on to the friends' room.</summary>
    [Fact]
    public void A_room_is_silent_whatever_was_on_its_way()
    {
        music.startGamePlayMusic(.5f);
        Play(3);
        GoHome(true);
        Play(1);
        using (AudioManager.Instance.HoldMusic())
        {
            Play(5);
            Assert.Equal("", Heard);
        }
        Play(1);
        Assert.Equal(("music/home", 1), (Heard, source.Volume));
    }

    [Fact]
    public void Music_comes_back_although_a_cheer_sounds_on_its_channel()
    {
        FamilySwitch.Music.IsOn = false;
        source.PlayOneShot(SoundClip.Parse("music/level-complete"));
        FamilySwitch.Music.IsOn = true;
        Assert.True(source.IsClipPlaying);
    }

    [Fact]
    public void Each_child_has_switches_of_its_own()
    {
        var children = MultiUserController.Instance;
        AudioManager.Instance.SetMusicStatus(false);
        children.OnAddNewUser("Mia", true);
        Assert.True(source.IsPlaying);
        AudioManager.Instance.SetSoundStatus(false);
        children.SetCurrentActiveChild("Child 1", true);
        Assert.Equal((false, true), (source.IsPlaying, world.Mixer.SoundOn));
        children.SetCurrentActiveChild("Mia", true);
        Assert.Equal((true, false), (source.IsPlaying, world.Mixer.SoundOn));
        Assert.Equal((true, false), (FamilySwitch.Music.WasOn, FamilySwitch.Sound.WasOn));          // the next start greets this child
    }

    [Fact]
    public void Without_sounds_only_the_game_of_guessing_by_sound_is_heard()
    {
        var audio = AudioManager.Instance;
        audio.audioSource = new SceneObject("Clicks").Add<SoundSource>();
        var click = audio.buttonClickSound = SoundClip.Parse("effects/click-soft");
        audio.SetSoundStatus(false);
        world.Mixer.TakeRequests();
        audio.PlayButtonClickSound();
        audio.StartRoutine(audio.PlayClip(click, 0));
        music.StartRoutine(music.PlayClip(click, 0));
        Assert.Empty(world.Mixer.TakeRequests());
        GameUIController.Instance.modeId = 26;
        audio.StartRoutine(audio.PlayClip(click, 0));
        Assert.Empty(world.Mixer.TakeRequests());                   // it was played last, and nobody plays now
        var play = new SceneObject("GamePlay");
        play.Add<ScreenTraits>().IsPlay = true;
        StackManager.Instance.PushScreen(play);
        audio.StartRoutine(audio.PlayClip(click, 0));
        Assert.Single(world.Mixer.TakeRequests());
    }
}
