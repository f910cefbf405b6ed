using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Shell;

/// <summary>The present child's switches for music and sound, and the clicks of buttons.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    IDisposable? film;

    public Signal<Action<bool>> OnMusicStatusChangedEvent { get; } = new();
    public Signal<Action<bool>> OnSoundStatusChangedEvent { get; } = new();

    public SoundClip? buttonClickSound { get; set; }

    /// <summary>On the pages for parents.</summary>
    public SoundClip? calmClickSound { get; set; }

    /// <summary>The click of Play on the home screen.</summary>
    public SoundClip? gamePlayClickSound { get; set; }

    public SoundSource? audioSource { get; set; }

    /// <summary>The child's own switch, also while a film or a room holds the music.</summary>
    internal bool IsMusicWanted { get; private set; } = true;

    public bool MusicStatus => IsMusicWanted && !Silences.Any;
    public bool SoundStatus { get; private set; } = true;

    public bool isMusicEnabled => MusicStatus;
    public bool isSoundEnabled => SoundStatus;

    Holds Silences => field ??= new(() => OnMusicStatusChangedEvent.Tell(hear => hear(MusicStatus)));

    protected override void OnCreated() => audioSource ??= Get<SoundSource>();

    /// <summary>Takes the present child's switches over without telling anybody.</summary>
    public void initAudioStatus()
    {
        IsMusicWanted = World.Mixer.MusicOn = FamilySwitch.Music.IsOn;
        SoundStatus = World.Mixer.SoundOn = FamilySwitch.Sound.IsOn;
        FamilySwitch.Music.Remember(IsMusicWanted);
        FamilySwitch.Sound.Remember(SoundStatus);
    }

    public void initPlayAudioFirstTime()
    {
        OnMusicStatusChangedEvent.Tell(hear => hear(MusicStatus));
        OnSoundStatusChangedEvent.Tell(hear => hear(SoundStatus));
    }

    public void SetMusicStatus(bool on) => FamilySwitch.Music.IsOn = on;

    public void SetSoundStatus(bool on) => FamilySwitch.Sound.IsOn = on;

    /// <summary>
    /// No music while a film, a room or a singing toy wants to be heard: <c>using var silence = AudioManager.Instance.HoldMusic();</c>, or a field that is disposed in
    /// <c>OnDisabled</c>. Nothing is stored, and when the last one is disposed the music is as the child wants it.
    /// </summary>
    public IDisposable HoldMusic() => Silences.Take();

    public void ToggleMusicStatus(bool on) => SetMusicStatus(on);

    public void ToggleSoundStatus(bool on) => SetSoundStatus(on);

    public void StopBackgroundMusicinOurStory() => film ??= HoldMusic();

    public void StartBackgroundMusicinOurStory()
    {
        film?.Dispose();
        film = null;
    }

    internal void TakeMusic(bool on)
    {
        IsMusicWanted = World.Mixer.MusicOn = on;
        OnMusicStatusChangedEvent.Tell(hear => hear(MusicStatus));
    }

    internal void TakeSound(bool on)
    {
        SoundStatus = World.Mixer.SoundOn = on;
        OnSoundStatusChangedEvent.Tell(hear => hear(on));
    }

    public void PlayButtonClickSound() => audioSource?.PlayOneShot(ScreenTraits.Of(StackManager.Instance.PeekScreen()).IsCalm ? calmClickSound : buttonClickSound);

    public void PlayGameplayClickSound() => audioSource?.PlayOneShot(gamePlayClickSound);

    /// <summary>Started by the caller on its own component, so that it ends with it. Once it was begun the switch is not asked again.</summary>
    public IEnumerator<Wait> PlayClip(SoundClip? clip, float delay)
    {
        bool isAskedFor = StackManager.IsSpecialScreen(StackManager.Instance.PeekScreen()) && ModeTable.Current.Has(ModeTraits.AsksForSound);
        if (!SoundStatus && !isAskedFor || clip == null) yield break;
        if (delay != 0) yield return Wait.Seconds(delay);
        audioSource?.PlayOneShot(clip, evenIfOff: true);
    }

    public bool IsNewLocalizationLanguage() => !LocaleManager.InEnglish;
}
