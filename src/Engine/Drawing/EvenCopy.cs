using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Draws a picture pixel on pixel into memory, as the canvas does, to the same colours. But most of a landscape is clear or solid over long stretches: those are left out, or
/// filled, and only the rest is mixed.
/// </summary>
static class EvenCopy
{
    /// <summary>Shorter stretches are mixed together with their neighbours.</summary>
    const int Least = 8;

    /// <summary>Every second part of a colour.</summary>
    const uint Half = 0x00ff00ff;

    public static void Draw(PlainPixels target, SKPixmap source, EvenRuns runs, int left, int top)
    {
        var seen = SKRectI.Intersect(target.Clip, SKRectI.Create(left, top, source.Width, source.Height));
        if (seen.Width <= 0 || seen.Height <= 0) return;
        var pixels = MemoryMarshal.Cast<byte, uint>(target.Memory.GetPixelSpan());
        var texels = MemoryMarshal.Cast<byte, uint>(source.GetPixelSpan());
        for (int y = seen.Top; y < seen.Bottom; y++)
        {
            var row = pixels.Slice(y * (target.Memory.RowBytes / 4) + seen.Left, seen.Width);
            DrawRow(row, texels.Slice((y - top) * source.Width + seen.Left - left, seen.Width), runs.In(y - top), seen.Left - left);
        }
    }

    /// <param name="ends">Of the stretches, counted from this many texels before the first one that is drawn.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void DrawRow(Span<uint> row, ReadOnlySpan<uint> texels, ReadOnlySpan<ushort> ends, int before)
    {
        int next = 0, mixed = 0;        // all before that is drawn
        while (ends[next] <= before) next++;
        for (int x = 0; x < row.Length;)
        {
            int end = Math.Min(ends[next++] - before, row.Length);
            uint color = texels[x];
            if (end - x >= Least && (color == 0 || color >> 24 == 255))
            {
                Mix(row[mixed..x], texels[mixed..x]);
                if (color != 0) row[x..end].Fill(color);
                mixed = end;
            }
            x = end;
        }
        Mix(row[mixed..], texels[mixed..]);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Mix(Span<uint> row, ReadOnlySpan<uint> texels)
    {
        int x = 0;
        for (; x <= row.Length - Vector<uint>.Count; x += Vector<uint>.Count)
        {
            var (over, ground) = (new Vector<uint>(texels[x..]), new Vector<uint>(row[x..]));
            var shines = new Vector<uint>(256) - (over >>> 24);
            var twice = Vector.AsVectorUInt16(shines | shines << 16);
            var (even, odd) = (Vector.AsVectorUInt16(ground & new Vector<uint>(Half)) * twice >>> 8, Vector.AsVectorUInt16(ground >>> 8 & new Vector<uint>(Half)) * twice);
            (over + (Vector.AsVectorUInt32(even) | Vector.AsVectorUInt32(odd) & new Vector<uint>(~Half))).CopyTo(row[x..]);
        }
        for (; x < row.Length; x++)
        {
            uint shines = 256 - (texels[x] >> 24);
            row[x] = texels[x] + ((row[x] & Half) * shines >> 8 & Half | (row[x] >> 8 & Half) * shines & ~Half);
        }
    }
}
