using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>Several pictures on one image: on the graphics card, or in memory where there is none.</summary>
sealed class RigSheet : IDisposable
{
    readonly SKBitmap? bitmap;

    public RigSheet(SKBitmap bitmap, GRRecordingContext? gpu)
    {
        if (gpu is GRContext context)
        {
            bitmap.SetImmutable();
            using var image = SKImage.FromBitmap(bitmap);
            Texture = image.ToTextureImage(context);
            bitmap.Dispose();
        }
        else (this.bitmap, Pixels) = (bitmap, bitmap.PeekPixels());
    }

    public SKImage? Texture { get; }
    public SKPixmap? Pixels { get; }

    public void Dispose()
    {
        Texture?.Dispose();
        Pixels?.Dispose();
        bitmap?.Dispose();
    }
}
