namespace Pemko.Game.Shell;

/// <summary>The tune of the moment. A new one comes in while the old one is low.</summary>
public sealed partial class BackgroundMusicController : Singleton<BackgroundMusicController>
{
    const float Low = .3f, FadeOut = 1, FadeIn = 1.3f;

    public SoundSource? BackgroundSource { get; set; }
    public SoundClip? MainMenuMusic { get; set; }
    public SoundClip? GamePlayMusic { get; set; }
    public SoundClip? GiftCollectMusic { get; set; }
    public SoundClip? GoodJobMusic { get; set; }
    public SoundClip? LevelCompleted { get; set; }

    static bool IsOn => AudioManager.Instance.MusicStatus;

    public void stopbackgroundmusic() => BackgroundSource?.Stop();

    /// <param name="isFromGP">Play ends under the book: the tune waits until it opens.</param>
    public IEnumerator<Wait> MainMenuBackgroundMusic(bool isFromGP)
    {
        if (!IsOn || BackgroundSource?.Clip == MainMenuMusic) yield break;
        if (isFromGP) yield return Wait.Seconds(1.9);
        Fade(Low, FadeOut);
        yield return Wait.Seconds(.9);
        SwapTo(MainMenuMusic);
    }

    public void startGamePlayMusic(float Delay)
    {
        if (!IsOn || BackgroundSource?.Clip == GamePlayMusic) return;
        Fade(Low, FadeOut);
        CallAfter(Delay, ChangeToGamePlayBackgroundMusic);
    }

    public IEnumerator<Wait> LevelCompletedMusic() => BackgroundSource?.Clip == LevelCompleted ? Nothing() : Change(LevelCompleted, 1);

    /// <summary>Begins anew when it is heard already.</summary>
    public IEnumerator<Wait> GoodJobBackgroundMusic() => Change(GoodJobMusic, .9);

    public IEnumerator<Wait> ToyStickerStampBackgroundMusic() => Change(GiftCollectMusic, .9);

    /// <summary>Makes room for somebody who speaks.</summary>
    public void DoFadebackGroundMusic()
    {
        if (!IsOn || BackgroundSource == null) return;
        Fade(.1f, .2f);
        BackgroundSource.AnimateVolume(1, .4f).Delay(2.2f).Ease(Ease.Linear);
    }

    IEnumerator<Wait> Change(SoundClip? tune, double wait)
    {
        if (!IsOn) yield break;
        Fade(Low, FadeOut);
        yield return Wait.Seconds(wait);
        SwapTo(tune);
    }

    static IEnumerator<Wait> Nothing() { yield break; }

    protected override void OnEnabled() => AudioManager.Instance.OnMusicStatusChangedEvent += AudioManager_OnMusicStatusChangedEvent;

    protected override void OnDisabled() => AudioManager.Instance.OnMusicStatusChangedEvent -= AudioManager_OnMusicStatusChangedEvent;

    protected override void OnStarted() => CallAfter(.3f, StartBackground);

    void StartBackground() => AudioManager_OnMusicStatusChangedEvent(IsOn);

    /// <summary>Switched off while one tune gave way to another, the music would come back as low as it was then.</summary>
    void AudioManager_OnMusicStatusChangedEvent(bool on)
    {
        if (BackgroundSource == null) return;
        if (!on) BackgroundSource.Stop();
        else if (!BackgroundSource.IsPlaying) BackgroundSource.Play();
        Fade(1, .3f);
    }

    void ChangeToGamePlayBackgroundMusic()
    {
        if (IsOn && BackgroundSource?.Clip != GamePlayMusic) SwapTo(GamePlayMusic);
    }

    void SwapTo(SoundClip? tune)
    {
        if (BackgroundSource == null) return;
        BackgroundSource.Clip = tune;
        if (IsOn) BackgroundSource.Play();
        Fade(1, FadeIn);
    }

    void Fade(float volume, float seconds)
    {
        BackgroundSource?.KillAnimations();
        BackgroundSource?.AnimateVolume(volume, seconds).Ease(Ease.Linear);
    }
}
