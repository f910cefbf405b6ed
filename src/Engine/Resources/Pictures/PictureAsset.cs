using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture of the library. It keeps itself drawn at the sizes in which it is on screen.</summary>
public sealed class PictureAsset : IDisposable
{
    /// <summary>An animated picture may be drawn this much larger than its texture before anyone sees it.</summary>
    const float Unseen = 1.12f;

    readonly PictureLibrary library;
    readonly PictureSource source;
    readonly List<Rendition> renditions = [];

    internal PictureAsset(PictureLibrary library, string name, PictureSource source, Borders borders) =>
        (this.library, Name, this.source, Borders) = (library, name, source, borders);

    public string Name { get; }
    public Borders Borders { get; }

    /// <summary>Native size in canvas units.</summary>
    public SKSize Size => source.Size;

    internal List<Rendition> Renditions => renditions;

    /// <summary>The picture as pixels for drawing it at a scale (device pixels per unit of the picture).</summary>
    /// <param name="gpu">The context of the canvas it is drawn on, none for a canvas in memory.</param>
    public PictureTexture At(float pixelScale, GRRecordingContext? gpu = null)
    {
        var wanted = source.ClosestScale(MathF.Max(pixelScale, .01f));
        var rendition = Closest(wanted, gpu);
        if (rendition is null) rendition = Draw(FirstScale(wanted), gpu);
        else if (rendition.Scale != wanted && rendition.Rests(wanted, library.Frame) && library.MaySharpen()) rendition = Draw(wanted, gpu);
        rendition.LastUsed = library.Frame;
        return new(rendition.Image, SKRect.Create(Size.Width * rendition.Scale, Size.Height * rendition.Scale), rendition.Scale);
    }

    Rendition? Closest(float scale, GRRecordingContext? gpu)
    {
        Rendition? best = null;
        foreach (var one in renditions)
            if (one.Gpu == gpu && one.Scale * Unseen >= scale && (best is null || MathF.Abs(one.Scale - scale) < MathF.Abs(best.Scale - scale))) best = one;
        return best;
    }

    /// <summary>A picture that begins tiny or outgrows its texture is being animated: leave it room, so that it isn't drawn in every frame.</summary>
    float FirstScale(float wanted)
    {
        if (renditions.Count == 0 && wanted > library.UsualScale * .4f) return wanted;
        return source.ClosestScale(wanted < library.UsualScale ? library.UsualScale : wanted * 1.25f);
    }

    Rendition Draw(float scale, GRRecordingContext? gpu)
    {
        var image = source.Draw(scale);
        if (gpu is GRContext context)
        {
            using var inMemory = image;
            image = inMemory.ToTextureImage(context, mipmapped: true, budgeted: false);
        }
        var rendition = new Rendition(image, scale, gpu);
        renditions.Add(rendition);
        library.Added(rendition);
        return rendition;
    }

    public void Dispose()
    {
        foreach (var rendition in renditions) rendition.Dispose();
        renditions.Clear();
        source.Dispose();
    }
}
