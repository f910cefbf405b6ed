using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture as pixels, ready to draw during this frame; ask its asset again in the next one.</summary>
/// <param name="Scale">Pixels of the image per unit of the picture.</param>
/// <param name="Rim">Empty pixels around the picture; they smooth the edges of one that is turned.</param>
/// <param name="Smooth">Off: pixels stay sharp squares.</param>
public readonly record struct PictureTexture(SKImage Image, float Scale, float Rim = 0, bool Smooth = true)
{
    static readonly SKSamplingOptions Sharp = new(SKFilterMode.Nearest), Even = new(SKFilterMode.Linear), Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>The part of the image that holds the picture.</summary>
    public SKRect Source => new(Rim, Rim, Image.Width - Rim, Image.Height - Rim);

    /// <summary>Draws the whole picture into a rectangle.</summary>
    /// <param name="pixelScale">Device pixels per unit of the picture, as the texture was asked for.</param>
    public void Draw(SKCanvas canvas, SKRect place, float pixelScale, SKPaint? paint = null) =>
        canvas.DrawImage(Image, Source, place, Sampling(pixelScale), paint);

    /// <summary>Plain smoothing skips pixels when a picture is drawn much smaller than it is, so that it would glitter while it moves.</summary>
    public SKSamplingOptions Sampling(float pixelScale) => !Smooth ? Sharp : Scale > pixelScale * 1.6f ? Shrunk : Even;
}
