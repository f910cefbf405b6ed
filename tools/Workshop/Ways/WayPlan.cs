using System.Numerics;
using Pemko.Game.Modes.Tracing.Ways;

namespace Pemko.Workshop.Ways;

/// <summary>A way as somebody writes it down.</summary>
/// <param name="HalfWidth">From the middle of the way to its edge.</param>
/// <param name="Strokes">"x y, x y": what each stroke passes, from the picture's upper left corner.</param>
sealed record WayPlan(int HalfWidth, string[] Strokes)
{
    /// <summary>The game places a bend by these, so that its dots and steps lie evenly.</summary>
    const float Even = 32;

    const int Measured = 2000;

    public Vector2[][] Places => [.. Strokes.Select(stroke => Evenly(new([.. stroke.Split(',').Select(Place)])))];

    /// <summary>Within the picture, with room for the way's width.</summary>
    Vector2 Place(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var across, var down] && float.TryParse(across, out float x) && float.TryParse(down, out float y)
            && x >= HalfWidth && x <= WayPictures.Width - HalfWidth && y >= HalfWidth && y <= WayPictures.Height - HalfWidth
            ? new(x, y)
            : throw new FormatException($"\"{text}\" is no place for it; write x and y, from {HalfWidth} {HalfWidth} to {WayPictures.Width - HalfWidth} {WayPictures.Height - HalfWidth}");

    static Vector2[] Evenly(Spline curve)
    {
        var steps = Enumerable.Range(0, Measured + 1).Select(i => curve.At(i / (float)Measured)).ToArray();
        var run = new float[steps.Length];
        for (int i = 1; i < steps.Length; i++) run[i] = run[i - 1] + Vector2.Distance(steps[i - 1], steps[i]);
        int parts = (int)MathF.Round(run[^1] / Even);
        return [.. Enumerable.Range(0, parts + 1).Select(part => steps[Array.FindIndex(run, way => way >= run[^1] * part / parts - .001f)]).Select(Rounded)];
    }

    static Vector2 Rounded(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
}
