using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Sound;

/// <summary>A sound by name. Cheap to have: its file is opened when somebody asks for the length or plays it.</summary>
public sealed class SoundClip(string name, Func<Stream> open)
{
    /// <summary>Within this many seconds of its beginning and its end a Vorbis file can't be entered exactly.</summary>
    const double Ends = 1;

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

    /// <summary>Decodes from a moment on. An output does this beside the game, never within a frame.</summary>
    /// <param name="from">In seconds. All before it has to be decoded, too, but for music: nobody moves his mouth to that, so it needn't be measured.</param>
    public ISamples Open(double from = 0)
    {
        if (from > Ends && from < Length - Ends && !Format.IsOpus) return new VorbisSamples(open(), from);
        var samples = Decode();
        if (loudness is not { IsComplete: true }) samples = new MeasuredSamples(samples, loudness = new(Length));
        Skip(samples, (long)(from * samples.Rate) * samples.Channels);
        return samples;
    }

    static void Skip(ISamples samples, long count)
    {
        var passed = new float[(int)Math.Min(count, 4096)];
        while (count > 0 && samples.Read(passed.AsSpan(0, (int)Math.Min(count, passed.Length))) is > 0 and var read) count -= read;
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
