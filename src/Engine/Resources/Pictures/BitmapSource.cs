using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A photo or painting made of pixels: brought to the size of its place once, so that it isn't smoothed anew in every frame.</summary>
sealed class BitmapSource(SKData file) : CanvasSource
{
    readonly SKImage encoded = SKImage.FromEncodedData(file) ?? throw new FormatException("neither a PNG nor a JPG picture");

    public override SKSize Size => new(encoded.Width, encoded.Height);

    public override float LargestScale => 2;

    protected override int MostBands => 1;      // each would decode the file

    internal override void Draw(SKCanvas canvas)
    {
        var grows = canvas.TotalMatrix.ScaleX > 1;
        canvas.DrawImage(encoded, 0, 0, grows ? new SKSamplingOptions(SKCubicResampler.Mitchell) : new(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
