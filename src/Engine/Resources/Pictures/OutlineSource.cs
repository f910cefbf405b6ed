using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>The shape of another picture in white, made wider on all sides.</summary>
sealed class OutlineSource(PictureSource inner, float width) : PictureSource
{
    /// <summary>Thin parts of a picture would leave gaps inside a wide rim, so it grows in steps of this many units.</summary>
    const float Step = 3;

    /// <summary>Soft shadows below a thing are not part of its shape.</summary>
    static readonly float[] WhiteShape = [0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 4, -1.5f];

    public override SKSize Size => new(inner.Size.Width + width * 2, inner.Size.Height + width * 2);

    public override float Rim => inner.Rim;

    public override float LargestScale => inner.LargestScale;

    public override SKImage Draw(float scale)
    {
        using var shape = DrawShape(scale);
        var size = Pixels(scale);
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        var canvas = surface.Canvas;
        canvas.Translate(width * scale, width * scale);
        var rings = (int)MathF.Ceiling(width / Step);
        for (var ring = 1; ring <= rings; ring++) DrawRing(canvas, shape, width * scale * ring / rings);
        return surface.Snapshot();
    }

    SKImage DrawShape(float scale)
    {
        using var image = inner.Draw(scale);
        using var surface = SKSurface.Create(image.Info.WithAlphaType(SKAlphaType.Premul));
        using var filter = SKColorFilter.CreateColorMatrix(WhiteShape);
        using var paint = new SKPaint { ColorFilter = filter };
        surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        return surface.Snapshot();
    }

    /// <summary>Copies around a circle, so close to each other that its edge looks round.</summary>
    static void DrawRing(SKCanvas canvas, SKImage shape, float radius)
    {
        var copies = Math.Max(8, (int)(MathF.PI * MathF.Sqrt(2 * radius)) + 1);
        for (var i = 0; i < copies; i++)
        {
            var (y, x) = MathF.SinCos(MathF.Tau * i / copies);
            canvas.DrawImage(shape, x * radius, y * radius, new SKSamplingOptions(SKFilterMode.Linear));
        }
    }
}
