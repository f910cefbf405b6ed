namespace Pemko.Engine.Skeletons;

/// <summary>One animation that plays, or waits its turn behind another.</summary>
sealed class Entry(string name, Clip? clip, bool loops, double now)
{
    /// <summary>A missing animation takes this long, so that whoever waits for its end goes on.</summary>
    const float MissingLength = 1;

    public readonly string Name = name;
    public readonly Clip? Clip = clip;
    public readonly bool Loops = loops;
    public readonly float Length = Math.Max(clip?.Length ?? MissingLength, .01f);

    /// <summary>Game time up to which it was moved on.</summary>
    public double SteppedTo = now;

    /// <summary>Time within this pass, and since it started.</summary>
    public double Time, Age;

    public bool HasEnded;
    public Entry? Next;

    /// <summary>For one that waits: how long after the start of the one before; 0: at its end.</summary>
    public float Delay;

    /// <summary>Seconds until the one behind it takes over.</summary>
    public double UntilNext => Next switch
    {
        null => double.MaxValue,
        { Delay: > 0 } next => Math.Max(0, next.Delay - Age),
        _ => HasEnded ? 0 : double.MaxValue,
    };

    public Entry Copy() => (Entry)MemberwiseClone();
}
