using Pemko.Engine.Scene;

namespace Pemko.Engine.Sound;

/// <summary>
/// Plays one clip that can be paused, looped and replaced, and any number of further clips over it. Falls silent when its object is hidden.
/// </summary>
public sealed class SoundSource : Component, ILoudness
{
    const float LeastHeard = .01f;

    readonly List<PlayingSound> overlays = [];
    PlayingSound? main;

    /// <summary>A new clip is heard after the next <see cref="Play"/>; the old one stops.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            StopMain();
        }
    }

    public SoundGroup Group { get; set; } = SoundGroup.Effects;

    public float Volume { get; set; } = 1;

    /// <summary>Its clip is heard although the family switched sounds off: a grown-up has just asked for it.</summary>
    public bool EvenIfOff { get; set; }

    /// <summary>Begins by itself whenever its object appears.</summary>
    public bool PlaysWhenShown { get; set; }

    public bool Loop
    {
        get;
        set
        {
            field = value;
            main?.SetLoop(value, Mixer.Now);
        }
    }

    /// <summary>Seconds into the clip.</summary>
    public double Position
    {
        get => main?.PositionAt(Mixer.Now) ?? 0;
        set
        {
            if (main != null) Play(value);
        }
    }

    /// <summary>The clip or anything over it can be heard.</summary>
    public bool IsPlaying => IsClipPlaying || overlays.Exists(IsHeard);

    /// <summary>The clip itself can be heard, whatever sounds over it.</summary>
    public bool IsClipPlaying => IsHeard(main);

    public float LoudnessIn(float ahead)
    {
        float loudest = LoudnessOf(main, ahead);
        foreach (var overlay in overlays) loudest = Math.Max(loudest, LoudnessOf(overlay, ahead));
        return loudest;
    }

    SoundMixer Mixer => field ??= World.Mixer;

    /// <summary>Plays the clip from its beginning. What sounds over it goes on.</summary>
    public void Play() => Play(0);

    /// <summary>Plays a clip once, over everything else that this source plays.</summary>
    /// <param name="evenIfOff">Heard although the family switched sounds off: the clip is what the child is asked about.</param>
    public void PlayOneShot(SoundClip? clip, float volume = 1, bool evenIfOff = false)
    {
        if (clip == null || !IsRunning) return;
        if (Mixer.Play(clip, Group, evenIfOff ? SoundSwitch.None : SoundSwitch.Sound, Volume, volume, false, 0) is { } overlay) overlays.Add(overlay);
    }

    public void Pause()
    {
        main?.Pause(Mixer.Now);
        foreach (var overlay in overlays) overlay.Pause(Mixer.Now);
    }

    public void Resume()
    {
        main?.Resume(Mixer.Now);
        foreach (var overlay in overlays) overlay.Resume(Mixer.Now);
    }

    public void Stop()
    {
        StopMain();
        foreach (var overlay in overlays) overlay.Stop();
        overlays.Clear();
    }

    protected override void OnEnabled()
    {
        Mixer.Add(this);
        if (PlaysWhenShown) Play();
    }

    protected override void OnDisabled()
    {
        Stop();
        Mixer.Remove(this);
    }

    /// <summary>Something sounds here that wants to be understood. Over a tune, that is whatever isn't the tune.</summary>
    internal bool Speaks => Group switch
    {
        SoundGroup.Voice or SoundGroup.Praise => main != null && IsUnderstood(main) || overlays.Exists(IsUnderstood),
        SoundGroup.Music => overlays.Exists(IsUnderstood),
        _ => false,
    };

    /// <summary>Passes the volumes on, forgets what has ended, and returns the power of the rest.</summary>
    /// <param name="room">Nothing is louder than that leaves it, but for what sounds over a tune.</param>
    internal float Update(float groupVolume, RoomForVoices room)
    {
        double now = Mixer.Now;
        if (main?.HasEnded(now) == true) main = null;
        float power = UpdateOne(main, Group, groupVolume, room, now);
        for (int i = overlays.Count - 1; i >= 0; i--)
        {
            if (overlays[i].HasEnded(now)) overlays.RemoveAt(i);
            else power += UpdateOne(overlays[i], Group == SoundGroup.Music ? SoundGroup.Praise : Group, groupVolume, room, now);
        }
        return power;
    }

    float UpdateOne(PlayingSound? sound, SoundGroup group, float groupVolume, RoomForVoices room, double now)
    {
        if (sound == null) return 0;
        float ceiling = room.CeilingOf(group, sound.PositionAt(now));
        sound.SetVolume(Mixer.IsOn(sound.Obeys) ? Math.Min(Volume * sound.Volume * groupVolume, ceiling) : 0);
        float peak = sound.PeakAt(now);
        return peak * peak;
    }

    void Play(double from)
    {
        StopMain();
        if (Clip != null && IsRunning) main = Mixer.Play(Clip, Group, Obeys, Volume, 1, Loop, from);
    }

    SoundSwitch Obeys => EvenIfOff ? SoundSwitch.None : Group == SoundGroup.Music ? SoundSwitch.Music : SoundSwitch.Sound;

    void StopMain()
    {
        main?.Stop();
        main = null;
    }

    bool IsHeard(PlayingSound? sound) => sound is { IsPaused: false } && !sound.HasEnded(Mixer.Now);

    /// <summary>Friends who are out of sight speak without a sound.</summary>
    bool IsUnderstood(PlayingSound sound) => IsHeard(sound) && Mixer.IsOn(sound.Obeys) && sound.Heard > LeastHeard;

    float LoudnessOf(PlayingSound? sound, float ahead) => IsHeard(sound) ? sound!.Clip.LoudnessAt(sound.PositionAt(Mixer.Now) + ahead) : 0;
}
