using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Where the colours of a picture change from left to right. Landscapes are even over long stretches, which needn't be read pixel by pixel.</summary>
sealed class EvenRuns
{
    /// <summary>Pixels a run, on the average. A picture with shorter ones is drawn quicker without knowing them.</summary>
    const int Least = 12;

    readonly int[] rows;
    readonly ushort[] ends;

    EvenRuns(int[] rows, ushort[] ends) => (this.rows, this.ends) = (rows, ends);

    /// <summary>None when the runs are too short; that mostly shows in the first eighth of the picture.</summary>
    public static EvenRuns? Of(SKPixmap picture)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        var (rows, ends) = (new int[picture.Height + 1], new List<ushort>());
        for (int y = 0; y < picture.Height; y++)
        {
            for (var rest = pixels.Slice(y * picture.Width, picture.Width); rest.Length > 0;)
            {
                int even = rest.IndexOfAnyExcept(rest[0]);
                rest = even < 0 ? [] : rest[even..];
                ends.Add((ushort)(picture.Width - rest.Length));
            }
            rows[y + 1] = ends.Count;
            if (ends.Count * Least > Math.Max(pixels.Length / 8, (y + 1) * picture.Width)) return null;
        }
        return new(rows, [.. ends]);
    }

    /// <summary>After which pixels of a row another colour begins; the last one is the row's length.</summary>
    public ReadOnlySpan<ushort> In(int row) => ends.AsSpan(rows[row]..rows[row + 1]);
}
