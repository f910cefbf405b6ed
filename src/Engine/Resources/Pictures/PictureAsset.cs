using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture of the library. It keeps itself drawn at the sizes in which it is on screen.</summary>
public sealed class PictureAsset
{
    /// <summary>An animated picture may be drawn this much larger than its texture before anyone sees it.</summary>
    const float Stretch = 1.12f;

    /// <summary>Smaller than this part of its texture it would glitter.</summary>
    const float Shrink = .5f;

    readonly PictureLibrary library;
    readonly PictureSource source;
    readonly Dictionary<float, PictureAsset> outlines = [];

    internal PictureAsset(PictureLibrary library, string name, PictureSource source, Borders borders) =>
        (this.library, Name, this.source, Borders) = (library, name, source, borders);

    public string Name { get; }
    public Borders Borders { get; }

    /// <summary>Native size in canvas units.</summary>
    public SKSize Size => source.Size;

    internal List<Rendition> Renditions { get; } = [];

    /// <summary>The picture as pixels for drawing it at a scale.</summary>
    /// <param name="pixelScale">Device pixels per unit of the picture.</param>
    /// <param name="gpu">The context of the canvas it is drawn on, none for a canvas in memory.</param>
    public PictureTexture At(float pixelScale, GRRecordingContext? gpu = null)
    {
        var wanted = source.ClosestScale(MathF.Max(pixelScale, .01f));
        var rendition = Closest(wanted, gpu) ?? Draw(FirstScale(wanted), gpu);
        if (!rendition.IsExact(wanted) && rendition.Rests(wanted, library.Frame) && library.MaySharpen()) rendition = Draw(wanted, gpu);
        rendition.LastUsed = library.Frame;
        library.IsDrawn = true;
        return new(rendition.Image, rendition.Scale, source.Rim * rendition.Scale);
    }

    /// <summary>A rim around the picture's shape: the shape, this much wider on all sides, in white.</summary>
    public PictureAsset Outline(float width)
    {
        width = MathF.Max(.5f, MathF.Round(width * 2) / 2);
        if (outlines.TryGetValue(width, out var outline)) return outline;
        var borders = Borders.IsNone ? Borders : new(Borders.Left + width, Borders.Top + width, Borders.Right + width, Borders.Bottom + width);
        return outlines[width] = library.Add(new(library, Name, new OutlineSource(source, width), borders));
    }

    /// <summary>The window may never have its old size again. What is shown now and then keeps the texture that it had last.</summary>
    internal void DropOldSizes(long before)
    {
        long latest = 0;
        foreach (var one in Renditions) latest = Math.Max(latest, one.LastUsed);
        for (int i = Renditions.Count - 1; i >= 0; i--)
        {
            if (Renditions[i].LastUsed >= Math.Min(before, latest)) continue;
            Renditions[i].Dispose();
            Renditions.RemoveAt(i);
        }
    }

    internal void Dispose()
    {
        foreach (var rendition in Renditions) rendition.Dispose();
        source.Dispose();
    }

    Rendition? Closest(float scale, GRRecordingContext? gpu)
    {
        Rendition? best = null;
        foreach (var one in Renditions)
            if (one.Gpu == gpu && Fits(one.Scale, scale) && (best is null || MathF.Abs(one.Scale - scale) < MathF.Abs(best.Scale - scale))) best = one;
        return best;
    }

    bool Fits(float drawn, float wanted) => drawn * Stretch >= wanted && (drawn * Shrink <= wanted || drawn <= Tiny);

    /// <summary>Below this scale a picture is on its way in or out, and nobody sees how well it is drawn.</summary>
    float Tiny => library.UsualScale / 4;

    /// <summary>A picture that has outgrown a texture is being animated: leave it room, so that it isn't drawn in every frame.</summary>
    float FirstScale(float wanted)
    {
        var grows = Renditions.Count > 0 && Renditions[^1].Scale < wanted;
        return source.ClosestScale(MathF.Max(grows ? wanted * 1.6f : wanted, Tiny));
    }

    Rendition Draw(float scale, GRRecordingContext? gpu)
    {
        var rendition = Rendition.Of(source.Draw(scale), scale, gpu);
        Renditions.Add(rendition);
        library.HasGrown = true;
        return rendition;
    }
}
