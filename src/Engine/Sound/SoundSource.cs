using Pemko.Engine.Scene;

namespace Pemko.Engine.Sound;

/// <summary>
/// Plays one clip that can be paused, looped and replaced, and any number of further clips over it. Falls silent when its object is hidden.
/// </summary>
public sealed class SoundSource : Component, ILoudness
{
    const float LeastHeard = .01f;

    readonly List<PlayingSound> sounds = [];

    /// <summary>The clip, as one of them.</summary>
    PlayingSound? main;

    /// <summary>A new clip is heard after the next <see cref="Play"/>; the old one stops.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            StopClip();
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

    /// <summary>Seconds into the clip. While it is moved nothing of it is heard.</summary>
    public double Position
    {
        get => main?.PositionAt(Mixer.Now) ?? 0;
        set => main?.MoveTo(value, Mixer.Now);
    }

    /// <summary>The clip or anything over it can be heard.</summary>
    public bool IsPlaying => sounds.Exists(IsHeard);

    /// <summary>The clip itself can be heard, whatever sounds over it.</summary>
    public bool IsClipPlaying => IsHeard(main);

    public float LoudnessIn(float ahead)
    {
        float loudest = 0;
        foreach (var sound in sounds)
            if (IsHeard(sound)) loudest = Math.Max(loudest, sound.Clip.LoudnessAt(sound.PositionAt(Mixer.Now) + ahead));
        return loudest;
    }

    SoundMixer Mixer => field ??= World.Mixer;

    /// <summary>Plays the clip from its beginning. What sounds over it goes on.</summary>
    public void Play() => Play(0);

    /// <summary>Plays a clip once, over everything else that this source plays.</summary>
    /// <param name="evenIfOff">Heard although the family switched sounds off: the clip is what the child is asked about.</param>
    public void PlayOneShot(SoundClip? clip, float volume = 1, bool evenIfOff = false) =>
        Begin(clip, evenIfOff ? SoundSwitch.None : SoundSwitch.Sound, volume, false, 0);

    public void Pause()
    {
        foreach (var sound in sounds) sound.Pause(Mixer.Now);
    }

    public void Resume()
    {
        foreach (var sound in sounds) sound.Resume(Mixer.Now);
    }

    public void Stop()
    {
        foreach (var sound in sounds) sound.Stop();
        sounds.Clear();
        main = null;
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

    /// <summary>Something sounds here that wants to be understood.</summary>
    internal bool Speaks => Group != SoundGroup.Effects && sounds.Exists(IsUnderstood);

    /// <summary>Passes the volumes on, forgets what has ended, and returns the power of the rest.</summary>
    /// <param name="room">Nothing is louder than that leaves it.</param>
    internal float Update(float groupVolume, RoomForVoices room)
    {
        double now = Mixer.Now;
        if (main?.HasEnded(now) == true) main = null;
        if (main?.HasSettled(now) == true) Play(main.PositionAt(now));
        float power = 0;
        for (int i = sounds.Count - 1; i >= 0; i--)
        {
            var sound = sounds[i];
            if (sound.HasEnded(now))
            {
                sounds.RemoveAt(i);
                continue;
            }
            float ceiling = room.CeilingOf(GroupOf(sound), sound.PositionAt(now));
            sound.SetVolume(Mixer.IsOn(sound.Obeys) ? Math.Min(Volume * sound.Volume * groupVolume, ceiling) : 0);
            float peak = sound.PeakAt(now);
            power += peak * peak;
        }
        return power;
    }

    /// <summary>Whatever sounds over a tune is like praise.</summary>
    SoundGroup GroupOf(PlayingSound sound) => Group == SoundGroup.Music && sound != main ? SoundGroup.Praise : Group;

    void Play(double from)
    {
        StopClip();
        main = Begin(Clip, EvenIfOff ? SoundSwitch.None : Group == SoundGroup.Music ? SoundSwitch.Music : SoundSwitch.Sound, 1, Loop, from);
    }

    PlayingSound? Begin(SoundClip? clip, SoundSwitch obeys, float volume, bool loop, double from)
    {
        if (clip == null || !IsRunning || Mixer.Play(clip, Group, obeys, Volume, volume, loop, from) is not { } sound) return null;
        sounds.Add(sound);
        return sound;
    }

    void StopClip()
    {
        if (main == null) return;
        main.Stop();
        sounds.Remove(main);
        main = null;
    }

    bool IsHeard(PlayingSound? sound) => sound is { IsPaused: false } && !sound.HasEnded(Mixer.Now);

    /// <summary>Friends who are out of sight speak without a sound.</summary>
    bool IsUnderstood(PlayingSound sound) => GroupOf(sound) != SoundGroup.Music && IsHeard(sound) && Mixer.IsOn(sound.Obeys) && sound.Heard > LeastHeard;
}
