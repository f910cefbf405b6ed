using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>What is drawn of a writable texture. Who paints changes it in every frame, so its memory stays the same.</summary>
sealed class PixelUpload(PixelTexture pixels) : IDisposable
{
    readonly SKBitmap straight = pixels.NewBitmap();

    /// <summary>Between an opaque and a clear pixel, straight colours would mix in the colour that nobody sees.</summary>
    readonly SKBitmap mixable = new(pixels.Width, pixels.Height);

    Rendition? shown;
    long version = -1;

    public long LastUsed { get; set; }
    public bool IsDisposed { get; private set; }

    public SKImage ImageFor(GRRecordingContext? gpu)
    {
        if (shown?.Gpu == gpu && version == pixels.Version) return shown!.Image;
        shown?.Dispose();
        using var memory = mixable.PeekPixels();
        if (version != pixels.Version) Renew(memory);
        shown = Rendition.Of(SKImage.FromPixels(memory), 1, gpu);
        return shown.Image;
    }

    void Renew(SKPixmap memory)
    {
        pixels.WriteInto(straight);
        using var source = straight.PeekPixels();
        source.ReadPixels(memory);
        version = pixels.Version;
    }

    public void Dispose()
    {
        IsDisposed = true;
        shown?.Dispose();
        straight.Dispose();
        mixable.Dispose();
    }
}
