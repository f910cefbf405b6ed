namespace Pemko.Engine.Controls;

/// <summary>Scrolled content along one axis, seen from the lower or left edge of the rectangle that shows it.</summary>
/// <param name="Start">Where the content begins: 0 or less while it covers the edge.</param>
/// <param name="Pivot">Where content rests that is smaller than its view.</param>
readonly record struct ScrollRange(float Start, float Size, float View, float Pivot)
{
    /// <summary>How much further than the end a finger can pull, in parts of the view.</summary>
    const float Give = .55f;

    float Hidden => Size - View;

    /// <summary>0 shows the beginning, 1 the end.</summary>
    internal float Position => Hidden > 0 ? -Start / Hidden : Pivot;

    internal float At(float position) => Hidden > 0 ? -position * Hidden : Rest;

    internal float Clamp(float start) => Hidden > 0 ? Math.Clamp(start, -Hidden, 0) : Rest;

    /// <summary>Where a finger gets it that wants it there: the further beyond the end, the harder.</summary>
    internal float Pull(float wanted, bool elastic)
    {
        float end = Clamp(wanted), beyond = wanted - end;
        if (!elastic || beyond == 0) return end;
        return end + MathF.Sign(beyond) * View * (1 - 1 / (MathF.Abs(beyond) * Give / View + 1));
    }

    float Rest => -Hidden * Pivot;
}
