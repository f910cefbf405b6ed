namespace Pemko.Game.Shell;

/// <summary>
/// The tune of the moment. A new one comes in while the old one is low, and whoever asks last decides. <c>BackgroundMusicController.Voices.cs</c> has
/// what sounds over it.
/// </summary>
public sealed partial class BackgroundMusicController : Singleton<BackgroundMusicController>
{
    const float Low = .3f, FadeOut = 1, FadeIn = 1.3f;
    const float UnderInstruction = .1f, InstructionSeconds = 2;

    SoundClip? coming;
    Routine? change;

    public SoundSource? BackgroundSource { get; set; }
    public SoundClip? MainMenuMusic { get; set; }

    /// <summary>Play has two tunes, which take turns.</summary>
    public SoundClip? GamePlayMusic { get; set; }
    public SoundClip? OtherGamePlayMusic { get; set; }

    public SoundClip? GiftCollectMusic { get; set; }
    public SoundClip? GoodJobMusic { get; set; }

    /// <summary>Balloons and fireworks.</summary>
    public SoundClip? FunMusic { get; set; }

    /// <summary>A flourish: the only one that isn't repeated.</summary>
    public SoundClip? LevelCompleted { get; set; }

    /// <summary>What the child's switch says, also while a film or a room holds the music.</summary>
    static bool IsWanted => AudioManager.Instance.IsMusicWanted;

    /// <summary>The tune that is heard, or will be in a moment.</summary>
    SoundClip? Tune => coming ?? BackgroundSource?.Clip;

    /// <summary>For places with a sound of their own. A tune that was on its way is the one that is heard afterwards.</summary>
    public void stopbackgroundmusic()
    {
        StopRoutine(change);
        if (coming != null) Take(coming);
        coming = null;
        BackgroundSource?.Stop();
    }

    /// <summary>Play ends under the book: the tune waits until it opens.</summary>
    public void MainMenuBackgroundMusic(bool isFromGP)
    {
        if (IsWanted && Tune != MainMenuMusic) ChangeTo(MainMenuMusic, .9, isFromGP ? 1.9 : 0);
    }

    public void startGamePlayMusic(float Delay)
    {
        if (!IsWanted || IsOfPlay(Tune)) return;
        ChangeTo(GamePlayMusic, Delay);
        (GamePlayMusic, OtherGamePlayMusic) = (OtherGamePlayMusic ?? GamePlayMusic, GamePlayMusic);
    }

    /// <summary>Until the next activity.</summary>
    public void startFunMusic()
    {
        if (IsWanted && Tune != FunMusic) ChangeTo(FunMusic, .5);
    }

    public void LevelCompletedMusic()
    {
        if (IsWanted && Tune != LevelCompleted) ChangeTo(LevelCompleted, 1);
    }

    /// <summary>Begins anew when it is heard already.</summary>
    public void GoodJobBackgroundMusic()
    {
        if (AudioManager.Instance.MusicStatus) ChangeTo(GoodJobMusic, .9);
    }

    /// <summary>Begins anew when it is heard already.</summary>
    public void ToyStickerStampBackgroundMusic()
    {
        if (AudioManager.Instance.MusicStatus) ChangeTo(GiftCollectMusic, .9);
    }

    /// <summary>Once over the tune.</summary>
    public void PlayOtherClip(SoundClip CurrentClip)
    {
        if (SoundIsOn) BackgroundSource?.PlayOneShot(CurrentClip);
    }

    /// <summary>In the place of the tune.</summary>
    public void PlayOtherClip_1(SoundClip CurrentClip)
    {
        if (!SoundIsOn) return;
        stopbackgroundmusic();
        Take(CurrentClip);
        BackgroundSource?.Play();
    }

    /// <summary>An instruction is more than any other voice: the tune nearly goes.</summary>
    public void DoFadebackGroundMusic()
    {
        if (!AudioManager.Instance.MusicStatus || BackgroundSource == null) return;
        Fade(UnderInstruction, .2f);
        BackgroundSource.AnimateVolume(1, .4f).Delay(.2f + InstructionSeconds).Ease(Ease.Linear);
    }

    protected override void OnEnabled() => AudioManager.Instance.OnMusicStatusChangedEvent.Hear(AudioManager_OnMusicStatusChangedEvent);

    protected override void OnStarted() => CallAfter(.3f, StartBackground);

    void StartBackground() => AudioManager_OnMusicStatusChangedEvent(AudioManager.Instance.MusicStatus);

    /// <summary>Switched off while one tune gave way to another, the music would come back as low as it was then.</summary>
    void AudioManager_OnMusicStatusChangedEvent(bool on)
    {
        if (BackgroundSource == null) return;
        if (!on) BackgroundSource.Stop();
        else if (!BackgroundSource.IsClipPlaying && coming == null) BackgroundSource.Play();
        Fade(1, .3f);
    }

    bool IsOfPlay(SoundClip? tune) => tune != null && (tune == GamePlayMusic || tune == OtherGamePlayMusic);

    /// <summary>Runs here: the screen that asked may close meanwhile.</summary>
    void ChangeTo(SoundClip? tune, double wait, double before = 0)
    {
        coming = tune;
        StopRoutine(change);
        change = StartRoutine(Change(tune, wait, before));
    }

    IEnumerator<Wait> Change(SoundClip? tune, double wait, double before)
    {
        if (before > 0) yield return Wait.Seconds(before);
        Fade(Low, FadeOut);
        yield return Wait.Seconds(wait);
        coming = null;
        if (IsOfPlay(tune) && !IsWanted) yield break;
        Take(tune);
        if (AudioManager.Instance.MusicStatus) BackgroundSource?.Play();
        Fade(1, FadeIn);
    }

    void Take(SoundClip? tune)
    {
        if (BackgroundSource != null) (BackgroundSource.Clip, BackgroundSource.Loop) = (tune, tune != LevelCompleted);
    }

    void Fade(float volume, float seconds)
    {
        BackgroundSource?.KillAnimations();
        BackgroundSource?.AnimateVolume(volume, seconds).Ease(Ease.Linear);
    }
}
