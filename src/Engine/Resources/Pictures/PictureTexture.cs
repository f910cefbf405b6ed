using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture as pixels, ready to draw during this frame; ask its asset again in the next one.</summary>
/// <param name="Scale">Pixels of the image per unit of the picture.</param>
/// <param name="Rim">Empty pixels around the picture; they smooth the edges of one that is turned.</param>
/// <param name="Smooth">Off: pixels stay sharp squares.</param>
public readonly record struct PictureTexture(SKImage Image, float Scale, float Rim = 0, bool Smooth = true)
{
    static readonly SKImage transparent = Empty();

    /// <summary>Stands in for a picture that isn't drawn yet.</summary>
    public static PictureTexture Nothing => new(transparent, 1);

    /// <summary>A picture of its own with nothing to see, which somebody may free.</summary>
    internal static SKImage Empty() => SKImage.FromPixelCopy(new SKImageInfo(1, 1), new byte[4]);

    /// <summary>Where the pixels lie, none for a stand-in.</summary>
    internal Rendition? Origin { get; init; }

    /// <summary>The part of the image that holds the picture.</summary>
    public SKRect Source => new(Rim, Rim, Image.Width - Rim, Image.Height - Rim);

    public SKSamplingOptions Sampling => new(Smooth ? SKFilterMode.Linear : SKFilterMode.Nearest);

    /// <summary>Draws the whole picture into a rectangle.</summary>
    public void Draw(SKCanvas canvas, SKRect place, SKPaint? paint = null) => canvas.DrawImage(Image, Source, place, Sampling, paint);
}
