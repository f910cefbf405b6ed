using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>One stroke of a way, drawn without lifting the finger. Places count from the middle of the way's picture, upwards.</summary>
public sealed class Stroke(int number)
{
    const int UsualRadius = 90, ShortStroke = 60, DotDistance = 20;

    /// <summary>From 1. It also tells the stroke's colour in the cover.</summary>
    public int Number => number;

    public Vector2? Start { get; set; }
    public Vector2? End { get; set; }

    /// <summary>The stroke is a single spot to touch.</summary>
    public Vector2? Tap { get; set; }

    /// <summary>What the stroke passes between its ends.</summary>
    public List<Vector2> Parts { get; } = [];

    /// <summary>Dots that lie where somebody put them, instead of evenly. The stroke passes them.</summary>
    public List<Vector2> FixedDots { get; } = [];

    /// <summary>How far around the finger the cover goes.</summary>
    public int Radius { get; set; } = UsualRadius;

    /// <summary>The stroke as steps for the finger, two units apart.</summary>
    public IReadOnlyList<Vector2> Samples => field ??= Sample();

    /// <summary>Where the guiding dots lie; the last one is the arrow at the end.</summary>
    public IReadOnlyList<Vector2> Dots => field ??= FixedDots.Count > 0 ? FixedDots : [.. DotSamples().Select(index => Samples[index])];

    /// <summary>The way from the first dot to the last one, step by step.</summary>
    public IEnumerable<Vector2> BetweenDots =>
        FixedDots.Count > 0 || Samples.Count < 2 ? Dots : Samples.Take(DotSamples()[^1] + 1).Skip(DotSamples()[0]);

    /// <summary>Where the arrow points.</summary>
    public Vector2 EndDirection
    {
        get
        {
            var steps = FixedDots.Count > 0 ? FixedDots : Samples;
            int last = FixedDots.Count > 0 ? FixedDots.Count - 1 : Distance * DotCount - 1;
            return last < 1 ? Vector2.UnitX : steps[last] - steps[last - 1];
        }
    }

    int DotCount => Samples.Count == 1 ? 1 : Samples.Count < ShortStroke ? 3 : Samples.Count / DotDistance;
    int Distance => Samples.Count == 1 ? 0 : Samples.Count / DotCount;

    int[] DotSamples() => Samples.Count == 0 ? [] : [.. Enumerable.Range(1, DotCount).Select(dot => Math.Max(0, dot * Distance - Distance / 2 - 1))];

    Vector2[] Sample()
    {
        if (Tap is { } spot) return [spot];
        if (Start is not { } start || End is not { } end) return [];
        var curve = new Spline([start, .. FixedDots.Count > 0 ? FixedDots : Parts, end]);
        int count = (int)(curve.Length / 2);
        return [.. Enumerable.Range(0, count).Select(i => curve.At(i / (float)count))];
    }
}
