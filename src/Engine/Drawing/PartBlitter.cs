using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Draws a part of a picture into memory, turned and scaled, with smooth edges. Without a graphics card the general way of the canvas takes ten times as
/// long for this, which several characters on one screen can't afford. All its loops are optimised at their first call (AggressiveOptimization): the
/// first pictures can't wait until the compiler has seen how busy they are.
/// </summary>
static class PartBlitter
{
    /// <param name="area">Of the source, at least two pixels from its edge.</param>
    /// <param name="toTarget">From pixels of the source to those of the target.</param>
    /// <param name="tint">Colours the part, none for its own colours.</param>
    /// <param name="isCut">Others go on where it ends. Else it has a transparent margin, into which its edges are smoothed.</param>
    /// <param name="runs">Of the source, where somebody knows them: then an upright picture in its own colours is drawn in half the time.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Draw(PlainPixels target, SKPixmap source, SKRect area, Matrix3x2 toTarget, SKColor? tint = null, bool isCut = false, EvenRuns? runs = null)
    {
        float rim = isCut ? .5f : 1;
        if (!Matrix3x2.Invert(toTarget, out var back)) return;
        var corners = toTarget.ToSkia().MapRect(SKRect.Inflate(area, 1, 1));
        int top = Math.Max(target.Clip.Top, (int)corners.Top), bottom = Math.Min(target.Clip.Bottom - 1, (int)corners.Bottom) + 1;
        if (top >= bottom || corners.Right < target.Clip.Left || corners.Left > target.Clip.Right) return;
        var pixels = MemoryMarshal.Cast<byte, uint>(target.Memory.GetPixelSpan());
        var texels = new Texels(source, tint);
        int stride = target.Memory.RowBytes / 4;
        var step = new Vector2(back.M11, back.M12);
        int du = (int)(step.X * Texels.One), dv = (int)(step.Y * Texels.One);
        for (int y = top; y < bottom; y++)
        {
            // smoothing mixes the four texels around a point, so the middle of a texel lies on its own number
            var at = Vector2.Transform(new Vector2(.5f, y + .5f), back) - new Vector2(.5f);
            double first = target.Clip.Left, end = target.Clip.Right;       // not floats: a picture that has just begun to grow has a million texels in a pixel
            Within(at.X, step.X, area.Left - rim, area.Right - 1 + rim, ref first, ref end);
            Within(at.Y, step.Y, area.Top - rim, area.Bottom - 1 + rim, ref first, ref end);
            int from = (int)Math.Ceiling(first), to = (int)Math.Ceiling(end);
            if (from >= to) continue;
            var row = pixels.Slice(y * stride + from, to - from);
            int u = (int)((at.X + (double)step.X * from) * Texels.One), v = (int)((at.Y + (double)step.Y * from) * Texels.One);
            if (runs != null && du > 0 && dv == 0 && !texels.HasInk) texels.DrawUpright(row, u, v, du, runs);
            else texels.Draw(row, u, v, du, dv);
        }
    }

    /// <summary>Narrows the part of a row in which a coordinate stays between two borders.</summary>
    static void Within(double start, double step, double low, double high, ref double first, ref double end)
    {
        if (Math.Abs(step) < 1e-6)
        {
            if (start < low || start >= high) end = first;
            return;
        }
        double a = (low - start) / step, b = (high - start) / step;
        first = Math.Max(first, Math.Min(a, b));
        end = Math.Min(end, Math.Max(a, b));
    }
}
