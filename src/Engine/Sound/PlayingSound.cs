using Pemko.Engine.Time;

namespace Pemko.Engine.Sound;

/// <summary>One clip that sounds, timed by the game's clock.</summary>
sealed class PlayingSound(SoundClip clip, ISoundChannel channel, double begin, float volume, bool loop)
{
    double? pausedAt;
    double begin = begin;
    float told = volume;

    public SoundClip Clip => clip;

    /// <summary>Its share of the source's volume.</summary>
    public float Volume { get; init; } = 1;

    public SoundSwitch Obeys { get; init; }

    /// <summary>As loud as it was told to be, with everything that makes it softer.</summary>
    public float Heard => told;

    public bool IsPaused => pausedAt != null;

    public bool IsStopped { get; private set; }

    /// <summary>It begins anew at another place when it goes on.</summary>
    public bool HasMoved { get; private set; }

    public double PositionAt(double now)
    {
        double elapsed = (pausedAt ?? now) - begin;
        return loop ? elapsed % clip.Length : Math.Min(elapsed, clip.Length);
    }

    public bool HasEnded(double now) => !loop && !IsPaused && now - begin >= clip.Length - GameClock.Tolerance;

    /// <summary>A loop that is switched off ends with its present pass.</summary>
    public void SetLoop(bool value, double now)
    {
        if (loop == value) return;
        begin = (pausedAt ?? now) - PositionAt(now);
        channel.Loop = loop = value;
    }

    public void SetVolume(float value)
    {
        if (told != value) channel.Volume = told = value;
    }

    public void Pause(double now)
    {
        if (IsPaused) return;
        pausedAt = now;
        channel.Paused = true;
    }

    public void Resume(double now)
    {
        if (pausedAt is not { } since) return;
        begin += now - since;
        pausedAt = null;
        channel.Paused = false;
    }

    /// <summary>While it is paused. Somebody looks for a place in it, and would hear a bit of each.</summary>
    public void MoveTo(double position)
    {
        begin = pausedAt!.Value - position;
        HasMoved = true;
        channel.Stop();
    }

    public void Stop()
    {
        IsStopped = true;
        channel.Stop();
    }

    /// <summary>The highest sample that it adds to the sum right now.</summary>
    public float PeakAt(double now) => IsPaused ? 0 : clip.PeakFrom(PositionAt(now)) * told;
}
