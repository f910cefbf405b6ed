namespace Pemko.Game.Shell;

/// <summary>The family's switches for music and sound, and the clicks of buttons. Whoever makes a sound asks <see cref="SoundStatus"/> first.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    public event Action<bool>? OnMusicStatusChangedEvent;
    public event Action<bool>? OnSoundStatusChangedEvent;

    public SoundClip? buttonClickSound { get; set; }

    /// <summary>The click of Play on the home screen.</summary>
    public SoundClip? gamePlayClickSound { get; set; }

    public SoundSource? audioSource { get; set; }

    public bool MusicStatus { get; private set; } = true;
    public bool SoundStatus { get; private set; } = true;

    protected override void OnCreated() => audioSource ??= Get<SoundSource>();

    public void SetMusicStatus(bool on)
    {
        MusicStatus = on;
        OnMusicStatusChangedEvent?.Invoke(on);
    }

    public void SetSoundStatus(bool on)
    {
        SoundStatus = on;
        OnSoundStatusChangedEvent?.Invoke(on);
    }

    public void PlayButtonClickSound() => PlayOnce(buttonClickSound);

    public void PlayGameplayClickSound() => PlayOnce(gamePlayClickSound);

    /// <summary>Started by the caller on its own component, so that it ends with it.</summary>
    public IEnumerator<Wait> PlayClip(SoundClip? clip, float delay)
    {
        if (!SoundStatus || clip == null) yield break;
        if (delay != 0) yield return Wait.Seconds(delay);
        audioSource?.PlayOneShot(clip);
    }

    void PlayOnce(SoundClip? clip)
    {
        if (SoundStatus) audioSource?.PlayOneShot(clip);
    }
}
