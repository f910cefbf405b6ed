using System.Numerics;

namespace Pemko.Engine.Motion;

/// <summary>Where a value is when the part t of its way is done, given where it began.</summary>
delegate Vector4 Course(Vector4 start, float t);

static class Courses
{
    public static Course To(Vector4 end) => (start, t) => Vector4.Lerp(start, end, t);

    /// <summary>Through all points at an even speed.</summary>
    public static Course Along(Vector2[] points)
    {
        float rest = Length(points);
        return (start, t) =>
        {
            var from = new Vector2(start.X, start.Y);
            float way = t * (Vector2.Distance(from, points[0]) + rest);
            foreach (var to in points)
            {
                float step = Vector2.Distance(from, to);
                if (way < step) return new(Vector2.Lerp(from, to, way / step), 0, 0);
                (from, way) = (to, way - step);
            }
            return new(from, 0, 0);
        };
    }

    /// <summary>Swings from one offset to the next and ends where it began.</summary>
    public static Course Swing(Vector2[] offsets) => (start, t) =>
    {
        float place = t * (offsets.Length + 1);
        int next = Math.Min((int)place, offsets.Length);
        var from = next > 0 ? offsets[next - 1] : default;
        var to = next < offsets.Length ? offsets[next] : default;
        return start + new Vector4(Vector2.Lerp(from, to, Ease.SineInOut.At(place - next)), 0, 0);
    };

    public static float Length(ReadOnlySpan<Vector2> points)
    {
        float length = 0;
        for (int i = 1; i < points.Length; i++) length += Vector2.Distance(points[i - 1], points[i]);
        return length;
    }
}
