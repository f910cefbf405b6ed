using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Draws a part of a picture into memory, turned and scaled, with smooth edges. Without a graphics card the general way of the canvas takes ten times as
/// long for this, which several characters on one screen can't afford.
/// </summary>
static class PartBlitter
{
    const int One = 1 << 16;

    /// <summary>Repeats a number in all four parts of a colour.</summary>
    const ulong Lanes = 0x0001_0001_0001_0001;

    /// <param name="area">Of the source, at least two pixels from its edge.</param>
    /// <param name="toTarget">From pixels of the source to those of the target.</param>
    /// <param name="tint">Colours the part, none for its own colours.</param>
    /// <param name="isCut">Others go on where it ends. Else it has a transparent margin, into which its edges are smoothed.</param>
    public static void Draw(PlainPixels target, SKPixmap source, SKRect area, Matrix3x2 toTarget, SKColor? tint = null, bool isCut = false)
    {
        float rim = isCut ? .5f : 1;
        if (!Matrix3x2.Invert(toTarget, out var back)) return;
        var corners = toTarget.ToSkia().MapRect(SKRect.Inflate(area, 1, 1));
        int top = Math.Max(target.Clip.Top, (int)corners.Top), bottom = Math.Min(target.Clip.Bottom, (int)corners.Bottom + 1);
        if (top >= bottom || corners.Right < target.Clip.Left || corners.Left > target.Clip.Right) return;
        var pixels = MemoryMarshal.Cast<byte, uint>(target.Memory.GetPixelSpan());
        var texels = MemoryMarshal.Cast<byte, uint>(source.GetPixelSpan());
        int stride = target.Memory.RowBytes / 4, width = source.Width;
        var step = new Vector2(back.M11, back.M12);
        var ink = tint is { } color && color != SKColors.White ? Ink(color) : default;
        for (int y = top; y < bottom; y++)
        {
            // smoothing mixes the four texels around a point, so the middle of a texel lies on its own number
            var at = Vector2.Transform(new Vector2(.5f, y + .5f), back) - new Vector2(.5f);
            float first = target.Clip.Left, end = target.Clip.Right;
            Within(at.X, step.X, area.Left - rim, area.Right - 1 + rim, ref first, ref end);
            Within(at.Y, step.Y, area.Top - rim, area.Bottom - 1 + rim, ref first, ref end);
            int from = (int)MathF.Ceiling(first), to = (int)MathF.Ceiling(end);
            if (from >= to) continue;
            var row = pixels.Slice(y * stride + from, to - from);
            if (ink == default) DrawRow(row, texels, width, at + step * from, step);
            else DrawRow(row, texels, width, at + step * from, step, ink);
        }
    }

    /// <summary>What each part of a texel is multiplied by, 256 for all of it.</summary>
    static Vector128<ushort> Ink(SKColor color)
    {
        ushort Part(byte part) => (ushort)((part * color.Alpha * 256 + 32512) / 65025);
        var (first, third) = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? (color.Blue, color.Red) : (color.Red, color.Blue);
        return Vector128.Create(Part(first), Part(color.Green), Part(third), Part(255), 0, 0, 0, 0);
    }

    /// <summary>Narrows the part of a row in which a coordinate stays between two borders.</summary>
    static void Within(float start, float step, float low, float high, ref float first, ref float end)
    {
        if (MathF.Abs(step) < 1e-6f)
        {
            if (start < low || start >= high) end = first;
            return;
        }
        float a = (low - start) / step, b = (high - start) / step;
        first = MathF.Max(first, MathF.Min(a, b));
        end = MathF.Min(end, MathF.Max(a, b));
    }

    static void DrawRow(Span<uint> row, ReadOnlySpan<uint> texels, int stride, Vector2 at, Vector2 step)
    {
        int u = (int)(at.X * One), v = (int)(at.Y * One), du = (int)(step.X * One), dv = (int)(step.Y * One);
        ref uint first = ref MemoryMarshal.GetReference(texels);
        for (int x = 0; x < row.Length; x++, u += du, v += dv)
        {
            ref uint texel = ref Unsafe.Add(ref first, (v >> 16) * stride + (u >> 16));
            ulong above = Unsafe.ReadUnaligned<ulong>(ref Unsafe.As<uint, byte>(ref texel));
            ulong below = Unsafe.ReadUnaligned<ulong>(ref Unsafe.As<uint, byte>(ref Unsafe.Add(ref texel, stride)));
            if ((above | below) == 0) continue;
            if (!AreEqual(above, below)) row[x] = Over(Mix(above, below, (ushort)(u >> 8 & 255), (ushort)(v >> 8 & 255)), row[x]);
            else if (texel >> 24 == 255) row[x] = texel;        // without a look at the ground
            else row[x] = Over(texel, row[x]);
        }
    }

    static void DrawRow(Span<uint> row, ReadOnlySpan<uint> texels, int stride, Vector2 at, Vector2 step, Vector128<ushort> ink)
    {
        int u = (int)(at.X * One), v = (int)(at.Y * One), du = (int)(step.X * One), dv = (int)(step.Y * One);
        uint plain = 0, inked = 0;      // neighbours mostly have one colour
        ref uint first = ref MemoryMarshal.GetReference(texels);
        for (int x = 0; x < row.Length; x++, u += du, v += dv)
        {
            ref uint texel = ref Unsafe.Add(ref first, (v >> 16) * stride + (u >> 16));
            ulong above = Unsafe.ReadUnaligned<ulong>(ref Unsafe.As<uint, byte>(ref texel));
            ulong below = Unsafe.ReadUnaligned<ulong>(ref Unsafe.As<uint, byte>(ref Unsafe.Add(ref texel, stride)));
            if ((above | below) == 0) continue;
            if (!AreEqual(above, below)) row[x] = Over(Dip(Mix(above, below, (ushort)(u >> 8 & 255), (ushort)(v >> 8 & 255)), ink), row[x]);
            else
            {
                if (texel != plain) (plain, inked) = (texel, Narrow(Dip(Widen(texel), ink)));
                row[x] = Over(inked, row[x]);
            }
        }
    }

    /// <summary>As most are in flat pictures: then there is nothing to mix.</summary>
    static bool AreEqual(ulong above, ulong below) => above == below && (uint)above == above >> 32;

    /// <summary>Two texels side by side, and the two below them. The result lies in the lower half.</summary>
    static Vector128<ushort> Mix(ulong above, ulong below, ushort right, ushort down)
    {
        var column = (Widen(above) * (ushort)(256 - down) + Widen(below) * down) >>> 8;
        var parts = column * Vector128.Create((256UL - right) * Lanes, right * Lanes).AsUInt16();
        return (parts + Vector128.Shuffle(parts.AsUInt64(), Vector128.Create(1UL, 0)).AsUInt16()) >>> 8;
    }

    static Vector128<ushort> Dip(Vector128<ushort> color, Vector128<ushort> ink) => (color * ink + Vector128.Create((ushort)128)) >>> 8;

    static uint Over(Vector128<ushort> color, uint ground)
    {
        uint plain = Narrow(color), alpha = plain >> 24;
        return alpha == 255 ? plain : Narrow(color + ((Widen(ground) * (ushort)(256 - alpha)) >>> 8));
    }

    static uint Over(uint color, uint ground) => color >> 24 == 255 ? color : Over(Widen(color), ground);

    static Vector128<ushort> Widen(ulong texels) => Vector128.WidenLower(Vector128.CreateScalarUnsafe(texels).AsByte());

    static uint Narrow(Vector128<ushort> color) => Vector128.Narrow(color, color).AsUInt32().ToScalar();
}
