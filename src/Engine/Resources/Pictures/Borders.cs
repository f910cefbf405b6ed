namespace Pemko.Engine.Resources.Pictures;

/// <summary>How much of a picture, in its own units, keeps its size on each side when the picture is stretched.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom)
{
    public bool IsNone => this == default;

    public Borders Wider(float by) => IsNone ? this : new(Left + by, Top + by, Right + by, Bottom + by);

    /// <summary>Start, end of the first border, start of the last one, end. Where there is no room for both, they shrink alike.</summary>
    /// <param name="scale">Of the place beside the borders.</param>
    internal void DivideWidth(Span<float> at, float start, float end, float scale = 1) => Divide(at, start, end, Left * scale, Right * scale);

    internal void DivideHeight(Span<float> at, float start, float end, float scale = 1) => Divide(at, start, end, Top * scale, Bottom * scale);

    static void Divide(Span<float> at, float start, float end, float first, float last)
    {
        float shrunk = MathF.Min(1, (end - start) / MathF.Max(first + last, .001f));
        (at[0], at[1], at[2], at[3]) = (start, start + first * shrunk, end - last * shrunk, end);
    }
}
