using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>Several pictures on one image: in memory, and on the graphics card once that asks for them.</summary>
sealed class RigSheet(SKBitmap bitmap) : IDisposable
{
    SKImage? texture;

    public SKPixmap Pixels { get; } = bitmap.PeekPixels();

    public SKImage TextureOn(GRRecordingContext gpu)
    {
        if (texture != null) return texture;
        using var image = SKImage.FromPixels(Pixels);
        return texture = image.ToTextureImage((GRContext)gpu, mipmapped: false, budgeted: false);
    }

    public void Dispose()
    {
        texture?.Dispose();
        Pixels.Dispose();
        bitmap.Dispose();
    }
}
