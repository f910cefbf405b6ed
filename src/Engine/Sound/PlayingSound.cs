using Pemko.Engine.Time;

namespace Pemko.Engine.Sound;

/// <summary>One clip that sounds, timed by the game's clock.</summary>
sealed class PlayingSound(SoundClip clip, ISoundChannel channel, double begin, float volume, bool loop)
{
    /// <summary>Seconds that it stays at a place before it is heard there.</summary>
    const double Settles = .2;

    double? pausedAt, movedAt;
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

    /// <summary>Falls silent: somebody looks for a place in it, and would hear a bit of each.</summary>
    public void MoveTo(double position, double now)
    {
        begin = (pausedAt ?? now) - position;
        movedAt = now;
        channel.Stop();
    }

    /// <summary>The place is found, and it wants to begin anew there.</summary>
    public bool HasSettled(double now) => !IsPaused && now - movedAt > Settles;

    public void Stop()
    {
        IsStopped = true;
        channel.Stop();
    }

    /// <summary>The highest sample that it adds to the sum right now.</summary>
    public float PeakAt(double now) => IsPaused ? 0 : clip.PeakFrom(PositionAt(now)) * told;
}
