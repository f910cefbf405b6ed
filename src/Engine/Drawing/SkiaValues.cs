using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>The scene's colours and places as the drawing library wants them.</summary>
static class SkiaValues
{
    /// <summary>What many additions leave behind of a whole pixel.</summary>
    const float Rounding = .004f;

    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);

    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public static Matrix3x2 ToPlane(this in SKMatrix m) => new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);

    /// <summary>The same size and shape at the same place, or beside it by whole pixels, so that nothing of it looks different.</summary>
    public static bool IsWholePixelsFrom(this in SKMatrix now, in SKMatrix before) =>
        now == before || IsWhole(now.TransX - before.TransX) && IsWhole(now.TransY - before.TransY) && now with { TransX = 0, TransY = 0 } == before with { TransX = 0, TransY = 0 };

    static bool IsWhole(float pixels) => MathF.Abs(pixels - MathF.Round(pixels)) < Rounding;
}
