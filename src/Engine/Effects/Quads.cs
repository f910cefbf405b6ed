using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Effects;

/// <summary>
/// Collects tinted pieces of one texture and draws them in one call. Skia takes whole arrays only, so there is a set for each power of two, and the
/// rest of a set is folded into nothing; all effects share them.
/// </summary>
sealed class Quads
{
    const int Smallest = 16, Largest = 16384;

    sealed record Set(SKPoint[] Places, SKPoint[] Texels, SKColor[] Colors, ushort[] Corners);

    readonly Dictionary<int, Set> sets = [];
    Set set;
    int count;

    public Quads() => set = SetFor(Smallest);

    /// <summary>Adds a piece; x and y are its half axes, to the right and downwards.</summary>
    public void Add(Vector2 middle, Vector2 x, Vector2 y, SKRect piece, SKColor color)
    {
        if (count * 4 == set.Places.Length && !Grow()) return;
        int i = count++ * 4;
        Corner(i, middle - x - y, piece.Left, piece.Top, color);
        Corner(i + 1, middle + x - y, piece.Right, piece.Top, color);
        Corner(i + 2, middle + x + y, piece.Right, piece.Bottom, color);
        Corner(i + 3, middle - x + y, piece.Left, piece.Bottom, color);
    }

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (count > 0)
        {
            set.Places.AsSpan(count * 4).Clear();
            canvas.DrawVertices(SKVertexMode.Triangles, set.Places, set.Texels, set.Colors, SKBlendMode.Modulate, set.Corners, paint);
        }
        (count, set) = (0, SetFor(Smallest));
    }

    void Corner(int i, Vector2 place, float u, float v, SKColor color)
    {
        set.Places[i] = new(place.X, place.Y);
        set.Texels[i] = new(u, v);
        set.Colors[i] = color;
    }

    bool Grow()
    {
        if (count == Largest) return false;
        var larger = SetFor(count * 2);
        set.Places.CopyTo(larger.Places, 0);
        set.Texels.CopyTo(larger.Texels, 0);
        set.Colors.CopyTo(larger.Colors, 0);
        set = larger;
        return true;
    }

    Set SetFor(int quads)
    {
        if (sets.TryGetValue(quads, out var known)) return known;
        var corners = new ushort[quads * 6];
        for (int i = 0; i < quads; i++)
            for (int k = 0; k < 6; k++) corners[i * 6 + k] = (ushort)(i * 4 + (k < 3 ? k : (k - 1) % 4));
        return sets[quads] = new(new SKPoint[quads * 4], new SKPoint[quads * 4], new SKColor[quads * 4], corners);
    }
}
