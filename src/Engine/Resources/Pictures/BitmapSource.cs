using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A photo or painting made of pixels: drawn in its own size and, for smaller places, in halves and quarters of it.</summary>
sealed class BitmapSource(SKData data) : PictureSource
{
    readonly SKImage encoded = SKImage.FromEncodedData(data) ?? throw new FormatException("neither a PNG nor a JPG picture");

    public override SKSize Size => new(encoded.Width, encoded.Height);

    public override float ClosestScale(float scale) => scale >= 1 ? 1 : MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale)));

    public override SKImage Draw(float scale)
    {
        if (scale == 1) return encoded.ToRasterImage(true);
        using var bitmap = new SKBitmap(Pixels(scale));
        using var pixels = bitmap.PeekPixels();
        encoded.ScalePixels(pixels, new(SKFilterMode.Linear, SKMipmapMode.Nearest));
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    public override void Dispose()
    {
        encoded.Dispose();
        data.Dispose();
    }
}
