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
    /// <summary>Places in the source are whole numbers, so many to a texel.</summary>
    const int One = 1 << 16;

    /// <summary>So many pixels are drawn at once.</summary>
    const int Together = 4;

    /// <param name="area">Of the source, at least two pixels from its edge.</param>
    /// <param name="toTarget">From pixels of the source to those of the target.</param>
    /// <param name="tint">Colours the part, none for its own colours.</param>
    /// <param name="isCut">Others go on where it ends. Else it has a transparent margin, into which its edges are smoothed.</param>
    /// <param name="runs">Of the source, where somebody knows them: then an upright picture is drawn in half the time.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Draw(PlainPixels target, SKPixmap source, SKRect area, Matrix3x2 toTarget, SKColor? tint = null, bool isCut = false, EvenRuns? runs = null)
    {
        float rim = isCut ? .5f : 1;
        if (!Matrix3x2.Invert(toTarget, out var back)) return;
        var corners = toTarget.ToSkia().MapRect(SKRect.Inflate(area, 1, 1));
        int top = Math.Max(target.Clip.Top, (int)corners.Top), bottom = Math.Min(target.Clip.Bottom - 1, (int)corners.Bottom) + 1;
        if (top >= bottom || corners.Right < target.Clip.Left || corners.Left > target.Clip.Right) return;
        var pixels = MemoryMarshal.Cast<byte, uint>(target.Memory.GetPixelSpan());
        var texels = MemoryMarshal.Cast<byte, uint>(source.GetPixelSpan());
        int stride = target.Memory.RowBytes / 4, width = source.Width;
        var step = new Vector2(back.M11, back.M12);
        int du = (int)(step.X * One), dv = (int)(step.Y * One);
        var ink = tint is { } color && color != SKColors.White ? Ink(color) : default;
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
            int u = (int)((at.X + (double)step.X * from) * One), v = (int)((at.Y + (double)step.Y * from) * One);
            if (runs != null && du > 0 && dv == 0) DrawRow(row, texels, width, u, v, du, ink, runs);
            else DrawRow(row, texels, width, u, v, du, dv, ink);
        }
    }

    /// <summary>What each part of a texel is multiplied by, 256 for all of it.</summary>
    static Vector128<ushort> Ink(SKColor color)
    {
        ushort Part(byte part) => (ushort)((part * color.Alpha * 256 + 32512) / 65025);
        var (first, third) = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? (color.Blue, color.Red) : (color.Red, color.Blue);
        var (green, all) = (Part(color.Green), Part(255));
        return Vector128.Create(Part(first), green, Part(third), all, Part(first), green, Part(third), all);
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

    /// <param name="u">With <paramref name="v"/>, where the first pixel lies in the source; <paramref name="du"/> and <paramref name="dv"/> lead to the next.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void DrawRow(Span<uint> row, ReadOnlySpan<uint> texels, int stride, int u, int v, int du, int dv, Vector128<ushort> ink)
    {
        var (us, vs) = (Vector128.Create(u) + Vector128<int>.Indices * du, Vector128.Create(v) + Vector128<int>.Indices * dv);
        var (nextU, nextV) = (Vector128.Create(Together * du), Vector128.Create(Together * dv));
        int x = 0;
        for (; x <= row.Length - Together; x += Together, us += nextU, vs += nextV) DrawFour(ref row[x], texels, stride, us, vs, ink);
        if (x < row.Length) DrawLast(row[x..], texels, stride, u + x * du, v + x * dv, du, dv, ink);
    }

    /// <summary>The same for an upright picture. Where both rows of texels are even, all pixels have the colour of the first.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void DrawRow(Span<uint> row, ReadOnlySpan<uint> texels, int stride, int u, int v, int du, Vector128<ushort> ink, EvenRuns runs)
    {
        int y = v >> 16, x = 0, nextAbove = 0, nextBelow = 0;
        ReadOnlySpan<uint> above = texels.Slice(y * stride, stride), below = texels.Slice((y + 1) * stride, stride);
        ReadOnlySpan<ushort> endsAbove = runs.In(y), endsBelow = runs.In(y + 1);
        var (steps, vs) = (Vector128<int>.Indices * du, Vector128.Create(v));
        while (x <= row.Length - Together)
        {
            int at = u >> 16, drawn = Together;
            while (endsAbove[nextAbove] <= at) nextAbove++;
            while (endsBelow[nextBelow] <= at) nextBelow++;
            int last = Math.Min(endsAbove[nextAbove], endsBelow[nextBelow]) - 1;
            int even = Math.Min(((last << 16) - u + du - 1) / du, row.Length - x);
            uint color = above[at], under = below[at];
            if (even <= Together || (color & under) >> 24 != 255 && (color | under) != 0 || ink != default) DrawFour(ref row[x], texels, stride, Vector128.Create(u) + steps, vs, ink);
            else
            {
                drawn = even;
                if (color != under)
                {
                    DrawFour(ref row[x], texels, stride, Vector128.Create(u) + steps, vs, ink);
                    color = row[x];
                }
                if (color != 0) row.Slice(x, even).Fill(color);
            }
            x += drawn;
            u += drawn * du;
        }
        if (x < row.Length) DrawLast(row[x..], texels, stride, u, v, du, 0, ink);
    }

    /// <summary>Fewer than four: those beyond the end are the last one again, and aren't kept.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void DrawLast(Span<uint> row, ReadOnlySpan<uint> texels, int stride, int u, int v, int du, int dv, Vector128<ushort> ink)
    {
        Span<uint> four = stackalloc uint[Together];
        row.CopyTo(four);
        var steps = Vector128.Min(Vector128<int>.Indices, Vector128.Create(row.Length - 1));
        DrawFour(ref four[0], texels, stride, Vector128.Create(u) + steps * du, Vector128.Create(v) + steps * dv, ink);
        four[..row.Length].CopyTo(row);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void DrawFour(ref uint target, ReadOnlySpan<uint> texels, int stride, Vector128<int> u, Vector128<int> v, Vector128<ushort> ink)
    {
        var places = (v >> 16) * stride + (u >> 16);
        ref uint first = ref MemoryMarshal.GetReference(texels);
        ref uint a = ref Unsafe.Add(ref first, places[0]), b = ref Unsafe.Add(ref first, places[1]), c = ref Unsafe.Add(ref first, places[2]), d = ref Unsafe.Add(ref first, places[3]);
        var (above, aboveNext) = (Pairs(ref a, ref b), Pairs(ref c, ref d));
        var (below, belowNext) = (Pairs(ref Unsafe.Add(ref a, stride), ref Unsafe.Add(ref b, stride)), Pairs(ref Unsafe.Add(ref c, stride), ref Unsafe.Add(ref d, stride)));
        var even = Vector128.Create(a);
        if (((above ^ even) | (aboveNext ^ even) | (below ^ even) | (belowNext ^ even)) == Vector128<uint>.Zero)       // as most are in flat pictures
        {
            if (a == 0) return;
            if (a >> 24 == 255 && ink == default)
            {
                even.StoreUnsafe(ref target);
                return;
            }
        }
        // the second byte of a place is how far it lies between two texels
        var firstTwo = Vector128.Create((byte)1, 255, 1, 255, 1, 255, 1, 255, 5, 255, 5, 255, 5, 255, 5, 255);
        var lastTwo = Vector128.Create((byte)9, 255, 9, 255, 9, 255, 9, 255, 13, 255, 13, 255, 13, 255, 13, 255);
        var two = Mix(above, below, Vector128.Shuffle(u.AsByte(), firstTwo).AsUInt16(), Vector128.Shuffle(v.AsByte(), firstTwo).AsUInt16());
        var next = Mix(aboveNext, belowNext, Vector128.Shuffle(u.AsByte(), lastTwo).AsUInt16(), Vector128.Shuffle(v.AsByte(), lastTwo).AsUInt16());
        if (ink != default) (two, next) = (Dip(two, ink), Dip(next, ink));
        var colors = Vector128.Narrow(two, next).AsUInt32();
        var solid = Vector128.Create(0xff00_0000);
        if ((colors & solid) != solid)
        {
            var ground = Vector128.LoadUnsafe(ref target).AsByte();
            colors = Vector128.Narrow(Over(two, Vector128.WidenLower(ground)), Over(next, Vector128.WidenUpper(ground))).AsUInt32();
        }
        colors.StoreUnsafe(ref target);
    }

    /// <summary>Two texels, each with the one at its right.</summary>
    static Vector128<uint> Pairs(ref uint first, ref uint second) =>
        Vector128.Create(Unsafe.ReadUnaligned<ulong>(ref Unsafe.As<uint, byte>(ref first)), Unsafe.ReadUnaligned<ulong>(ref Unsafe.As<uint, byte>(ref second))).AsUInt32();

    /// <summary>Two pixels, each from four texels.</summary>
    static Vector128<ushort> Mix(Vector128<uint> above, Vector128<uint> below, Vector128<ushort> right, Vector128<ushort> down)
    {
        var leftFirst = Vector128.Create(0u, 2, 1, 3);
        var (upper, lower) = (Vector128.Shuffle(above, leftFirst).AsByte(), Vector128.Shuffle(below, leftFirst).AsByte());
        return Mix(Mix(Vector128.WidenLower(upper), Vector128.WidenLower(lower), down), Mix(Vector128.WidenUpper(upper), Vector128.WidenUpper(lower), down), right);
    }

    static Vector128<ushort> Mix(Vector128<ushort> from, Vector128<ushort> to, Vector128<ushort> part) => (from * (All - part) + to * part) >>> 8;

    static Vector128<ushort> Dip(Vector128<ushort> colors, Vector128<ushort> ink) => (colors * ink + Vector128.Create((ushort)128)) >>> 8;

    static Vector128<ushort> Over(Vector128<ushort> colors, Vector128<ushort> ground) =>
        colors + ((ground * (All - Vector128.Shuffle(colors, Vector128.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7)))) >>> 8);

    static Vector128<ushort> All => Vector128.Create((ushort)256);
}
