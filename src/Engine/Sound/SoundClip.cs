using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Sound;

/// <summary>A sound by name. Cheap to have: its file is opened when somebody asks for the length or plays it.</summary>
public sealed class SoundClip(string name, Func<Stream> open)
{
    ClipFormat? format;
    LoudnessCurve? loudness;

    public string Name { get; } = name;

    /// <summary>By its name in the library, as templates write it.</summary>
    public static SoundClip Parse(string name) =>
        World.Current.Sounds.Find(name) ?? throw new FormatException($"there is no sound \"{name}\"");

    /// <summary>In seconds; 0 when the file can't be read.</summary>
    public float Length => (float)Format.Seconds;

    /// <summary>Where a clip is measured while somebody watches.</summary>
    internal Backstage? Backstage { private get; init; }

    internal string? Fault { get; private set; }

    ClipFormat Format => format ??= ReadFormat();

    /// <summary>Decodes from the beginning. An output does this beside the game, never within a frame.</summary>
    public ISamples Open()
    {
        var samples = Decode();
        return loudness is { IsComplete: true } ? samples : new MeasuredSamples(samples, loudness = new(Length));
    }

    /// <summary>How loud the clip is at a moment, from 0 to 1.</summary>
    internal float LoudnessAt(double seconds) => Measured().LoudnessAt(seconds);

    /// <summary>The highest sample of the next moments, as far as it is known.</summary>
    internal float PeakFrom(double seconds) => loudness?.PeakFrom(seconds) ?? 0;

    /// <summary>Says that an output is about to decode the clip, so that nobody else does.</summary>
    public void Expect() => loudness ??= new(Length);

    /// <summary>Without an output that decodes, the clip is measured when a mouth first asks.</summary>
    LoudnessCurve Measured()
    {
        if (loudness is { } known) return known;
        var curve = loudness = new(Length);
        if (Length > 0 && Backstage?.Run(() => Measure(curve)) == null) Measure(curve);
        return curve;
    }

    bool Measure(LoudnessCurve curve)
    {
        using var samples = new MeasuredSamples(Decode(), curve);
        var buffer = new float[4096];
        while (samples.Read(buffer) > 0) { }
        return true;
    }

    ISamples Decode() => Format.IsOpus ? new OpusSamples(open(), Format) : new VorbisSamples(open());

    ClipFormat ReadFormat()
    {
        try
        {
            using var file = open();
            return ClipFormat.Read(file);
        }
        catch (Exception error)         // missing, unreadable or cut off anywhere: it stays silent
        {
            Fault = error.Message;
            return new(false, 1, 1, 0, 0);
        }
    }
}
