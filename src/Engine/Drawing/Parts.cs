using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>A few rectangles that hold everything that was added. They may overlap: to draw a little twice is quicker than to cut them up.</summary>
sealed class Parts
{
    const int Most = 12;

    /// <summary>To begin another part takes as long as to draw this many pixels. Two become one when that has hardly more than both.</summary>
    const int Begun = 6000;

    readonly List<SKRectI> all = [];

    public IReadOnlyList<SKRectI> All => all;

    public void Clear() => all.Clear();

    public void Add(SKRectI part)
    {
        if (Pixels(part) == 0) return;
        for (int i = 0; i < all.Count; i++)
            if (Pixels(SKRectI.Union(all[i], part)) <= Pixels(all[i]) + Pixels(part) + Begun)
            {
                Join(i, part);
                return;
            }
        if (all.Count < Most) all.Add(part);
        else Join(Nearest(part), part);
    }

    /// <summary>The one that grows least.</summary>
    int Nearest(SKRectI part)
    {
        int best = 0;
        float least = float.MaxValue;
        for (int i = 0; i < all.Count; i++)
        {
            float growth = Pixels(SKRectI.Union(all[i], part)) - Pixels(all[i]);
            if (growth < least) (best, least) = (i, growth);
        }
        return best;
    }

    /// <summary>The larger one may now join with others.</summary>
    void Join(int index, SKRectI part)
    {
        var joined = SKRectI.Union(all[index], part);
        all.RemoveAt(index);
        Add(joined);
    }

    static float Pixels(SKRectI part) => (float)part.Width * part.Height;
}
