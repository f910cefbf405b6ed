using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>An open centripetal Catmull-Rom curve: it passes all its points, and never makes a loop of its own between two that lie close together.</summary>
public sealed class Spline(IReadOnlyList<Vector2> points)
{
    const int Measured = 200;
    const float Touching = .0001f;

    public int Segments => points.Count - 1;

    public float Length
    {
        get
        {
            var (length, last) = (0f, points[0]);
            for (int i = 1; i <= Measured; i++)
            {
                var next = At(i / (float)Measured);
                length += Vector2.Distance(last, next);
                last = next;
            }
            return length;
        }
    }

    /// <param name="t">From 0 to 1; every segment takes the same share of it.</param>
    public Vector2 At(float t)
    {
        int segment = Math.Min((int)(t * Segments), Segments - 1);
        float u = t * Segments - segment;
        var (from, to) = Directions(segment);
        return (2 * u * u * u - 3 * u * u + 1) * points[segment] + (u * u * u - 2 * u * u + u) * from
            + (3 * u * u - 2 * u * u * u) * points[segment + 1] + (u * u * u - u * u) * to;
    }

    /// <summary>Where a segment is heading at its two ends, and how fast.</summary>
    public (Vector2 From, Vector2 To) Directions(int segment)
    {
        var (here, next) = (points[segment], points[segment + 1]);
        var before = segment > 0 ? points[segment - 1] : 2 * here - next;
        var after = segment + 2 < points.Count ? points[segment + 2] : 2 * next - here;
        var (first, middle, last) = (Knot(before, here), Knot(here, next), Knot(next, after));
        if (middle < Touching) middle = 1;
        if (first < Touching) first = middle;
        if (last < Touching) last = middle;
        return (middle * ((here - before) / first - (next - before) / (first + middle) + (next - here) / middle),
            middle * ((next - here) / middle - (after - here) / (middle + last) + (after - next) / last));
    }

    static float Knot(Vector2 from, Vector2 to) => MathF.Sqrt(Vector2.Distance(from, to));
}
