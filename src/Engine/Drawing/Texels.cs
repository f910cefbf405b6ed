using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>The pixels of a picture that is turned or scaled. Few of them fall on a pixel of the target, so each of those gets a mixture of four.</summary>
readonly ref struct Texels
{
    /// <summary>Places among them are whole numbers, this many to a texel.</summary>
    public const int One = 1 << 16;

    /// <summary>This many pixels are drawn at once.</summary>
    const int Together = 4;

    readonly ReadOnlySpan<uint> pixels;
    readonly int width;
    readonly Vector128<ushort> ink;     // what each part of a texel is multiplied by, 256 for all of it; none for its own colours

    public Texels(SKPixmap picture, SKColor? tint)
    {
        pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        width = picture.Width;
        if (tint is { } color && color != SKColors.White) ink = Ink(color);
    }

    public bool HasInk => ink != default;

    static Vector128<ushort> Ink(SKColor color)
    {
        ushort Part(byte part) => (ushort)((part * color.Alpha * 256 + 32512) / 65025);
        var (first, third) = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? (color.Blue, color.Red) : (color.Red, color.Blue);
        var (green, all) = (Part(color.Green), Part(255));
        return Vector128.Create(Part(first), green, Part(third), all, Part(first), green, Part(third), all);
    }

    /// <param name="u">With <paramref name="v"/>, where the first pixel lies; <paramref name="du"/> and <paramref name="dv"/> lead to the next.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(Span<uint> row, int u, int v, int du, int dv)
    {
        var (us, vs) = (Vector128.Create(u) + Vector128<int>.Indices * du, Vector128.Create(v) + Vector128<int>.Indices * dv);
        var (nextU, nextV) = (Vector128.Create(Together * du), Vector128.Create(Together * dv));
        var texels = this;      // the compiler keeps a copy in registers
        int x = 0;
        for (; x <= row.Length - Together; x += Together, us += nextU, vs += nextV) texels.DrawFour(ref row[x], us, vs);
        if (x < row.Length) DrawLast(row[x..], u + x * du, v + x * dv, du, dv);
    }

    /// <summary>The same for an upright picture in its own colours. Where both rows of texels are even, all pixels have the colour of the first.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void DrawUpright(Span<uint> row, int u, int v, int du, EvenRuns runs)
    {
        int y = v >> 16, x = 0, nextAbove = 0, nextBelow = 0;
        ReadOnlySpan<uint> above = pixels.Slice(y * width, width), below = pixels.Slice((y + 1) * width, width);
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
            if (even <= Together || (color & under) >> 24 != 255 && (color | under) != 0) DrawFour(ref row[x], Vector128.Create(u) + steps, vs);
            else
            {
                drawn = even;
                if (color != under)
                {
                    DrawFour(ref row[x], Vector128.Create(u) + steps, vs);
                    color = row[x];
                }
                if (color != 0) row.Slice(x, even).Fill(color);
            }
            x += drawn;
            u += drawn * du;
        }
        if (x < row.Length) DrawLast(row[x..], u, v, du, 0);
    }

    /// <summary>Fewer than four: those beyond the end are the last one again, and aren't kept.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void DrawLast(Span<uint> row, int u, int v, int du, int dv)
    {
        Span<uint> four = stackalloc uint[Together];
        row.CopyTo(four);
        var steps = Vector128.Min(Vector128<int>.Indices, Vector128.Create(row.Length - 1));
        DrawFour(ref four[0], Vector128.Create(u) + steps * du, Vector128.Create(v) + steps * dv);
        four[..row.Length].CopyTo(row);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void DrawFour(ref uint target, Vector128<int> u, Vector128<int> v)
    {
        var places = (v >> 16) * width + (u >> 16);
        ref uint first = ref MemoryMarshal.GetReference(pixels);
        ref uint a = ref Unsafe.Add(ref first, places[0]), b = ref Unsafe.Add(ref first, places[1]), c = ref Unsafe.Add(ref first, places[2]), d = ref Unsafe.Add(ref first, places[3]);
        var (above, aboveNext) = (Pairs(ref a, ref b), Pairs(ref c, ref d));
        var (below, belowNext) = (Pairs(ref Unsafe.Add(ref a, width), ref Unsafe.Add(ref b, width)), Pairs(ref Unsafe.Add(ref c, width), ref Unsafe.Add(ref d, width)));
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
