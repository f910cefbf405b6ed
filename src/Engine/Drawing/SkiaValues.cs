using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>The scene's colours and places as the drawing library wants them.</summary>
static class SkiaValues
{
    public static SKColorF ToSkia(this Color color) => new(color.R, color.G, color.B, color.A);

    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
