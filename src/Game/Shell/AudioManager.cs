using Pemko.Game.Family;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Shell;

/// <summary>The present child's switches for music and sound, and the clicks of buttons.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    const string Music = "isMusicEnabled", Sound = "isSoundEnabled";

    public event Action<bool>? OnMusicStatusChangedEvent;
    public event Action<bool>? OnSoundStatusChangedEvent;

    public SoundClip? buttonClickSound { get; set; }

    /// <summary>The click of Play on the home screen.</summary>
    public SoundClip? gamePlayClickSound { get; set; }

    public SoundSource? audioSource { get; set; }

    public bool MusicStatus { get; private set; } = true;
    public bool SoundStatus { get; private set; } = true;

    /// <summary>The child's own switch, also while a film or a room holds the music.</summary>
    internal bool IsMusicWanted => IsOn(Music);

    public bool isMusicEnabled => MusicStatus;
    public bool isSoundEnabled => SoundStatus;

    protected override void OnCreated() => audioSource ??= Get<SoundSource>();

    /// <summary>Takes the present child's switches over without telling anybody.</summary>
    public void initAudioStatus()
    {
        MusicStatus = World.Mixer.MusicOn = IsOn(Music);
        SoundStatus = World.Mixer.SoundOn = IsOn(Sound);
    }

    public void initPlayAudioFirstTime()
    {
        OnMusicStatusChangedEvent?.Invoke(MusicStatus);
        OnSoundStatusChangedEvent?.Invoke(SoundStatus);
    }

    public void SetMusicStatus(bool on)
    {
        Keep(Music, on);
        MusicStatus = World.Mixer.MusicOn = on;
        OnMusicStatusChangedEvent?.Invoke(on);
    }

    public void SetSoundStatus(bool on)
    {
        Keep(Sound, on);
        SoundStatus = World.Mixer.SoundOn = on;
        OnSoundStatusChangedEvent?.Invoke(on);
    }

    public void ToggleMusicStatus(bool on) => SetMusicStatus(on);

    public void ToggleSoundStatus(bool on) => SetSoundStatus(on);

    /// <summary>A film, a room or a speaking friend wants silence. Nothing is stored: the child's switch stays as it is.</summary>
    public void StopBackgroundMusicinOurStory()
    {
        MusicStatus = false;
        OnMusicStatusChangedEvent?.Invoke(false);
    }

    public void StartBackgroundMusicinOurStory()
    {
        MusicStatus = IsOn(Music);
        OnMusicStatusChangedEvent?.Invoke(MusicStatus);
    }

    public void PlayButtonClickSound() => audioSource?.PlayOneShot(buttonClickSound);

    public void PlayGameplayClickSound() => audioSource?.PlayOneShot(gamePlayClickSound);

    /// <summary>Started by the caller on its own component, so that it ends with it. Once it was begun the switch is not asked again.</summary>
    public IEnumerator<Wait> PlayClip(SoundClip? clip, float delay)
    {
        if (!SoundStatus && !ModeTable.Of(GameUIController.Instance.modeId).Has(ModeTraits.AsksForSound) || clip == null) yield break;
        if (delay != 0) yield return Wait.Seconds(delay);
        audioSource?.PlayOneShot(clip, evenIfOff: true);
    }

    public bool IsNewLocalizationLanguage() => ConstantData.GetCurrentLocaleCode.ToUpperInvariant() != "EN";

    static bool IsOn(string key) => MultiUserController.Instance.GetCurrentChildValueInt(key) == 0;

    void Keep(string key, bool on)
    {
        using var together = World.Storage.Together();
        World.Preferences.SetInt(key, on ? 0 : 1);
        World.Preferences.SaveNow();
        MultiUserController.Instance.SetCurrentChildValue(key, on ? "0" : "1", true, false);
    }
}
