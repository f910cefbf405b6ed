using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A photo or painting made of pixels; it has one size only and is smoothed when drawn at another.</summary>
sealed class BitmapSource(SKData data) : PictureSource
{
    readonly SKImage encoded = SKImage.FromEncodedData(data) ?? throw new FormatException("neither a PNG nor a JPG picture");

    public override SKSize Size => new(encoded.Width, encoded.Height);

    public override float ClosestScale(float scale) => 1;

    public override SKImage Draw(float scale) => encoded.ToRasterImage(true);

    public override void Dispose()
    {
        encoded.Dispose();
        data.Dispose();
    }
}
