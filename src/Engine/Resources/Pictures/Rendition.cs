using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture drawn at one size, on the graphics card or in memory.</summary>
sealed class Rendition(SKImage image, float scale, GRRecordingContext? gpu) : IDisposable
{
    /// <summary>Empty pixels around <see cref="Padded"/>.</summary>
    public const int Margin = 2;

    const int RestingFrames = 8;

    float askedScale;
    long askedSince, askedLast = -2;
    SKBitmap? padded;
    SKPixmap? pixels;

    public SKImage Image => image;
    public float Scale => scale;
    public GRRecordingContext? Gpu => gpu;
    public long Bytes => (long)image.Width * image.Height * (padded == null ? 4 : 8);
    public bool IsOpaque { get; } = image.AlphaType == SKAlphaType.Opaque;
    public long LastUsed { get; set; }
    public bool IsDisposed { get; private set; }

    /// <summary>Takes over an image in memory and, when there is a graphics card, moves it there.</summary>
    public static Rendition Of(SKImage image, float scale, GRRecordingContext? gpu)
    {
        if (gpu is not GRContext context) return new(image, scale, gpu);
        using (image) return new(image.ToTextureImage(context, mipmapped: false, budgeted: false), scale, gpu);
    }

    /// <summary>A copy in plain memory with an empty margin, into which the edges of a turned picture are smoothed. Made when it is first needed.</summary>
    public SKPixmap Padded
    {
        get
        {
            if (pixels != null) return pixels;
            padded = new(new SKImageInfo(image.Width + 2 * Margin, image.Height + 2 * Margin));
            padded.Erase(SKColors.Transparent);
            image.ReadPixels(padded.Info.WithSize(image.Width, image.Height), padded.GetAddress(Margin, Margin), padded.RowBytes, 0, 0);
            return pixels = padded.PeekPixels();
        }
    }

    public bool IsExact(float at) => IsSame(scale, at);

    /// <summary>Whether the picture has been asked for at the same other scale for a while, so that it is worth drawing it anew for that.</summary>
    public bool Rests(float at, long frame)
    {
        if (askedLast < frame - 1) (askedScale, askedSince, askedLast) = (at, frame, frame);
        else if (IsSame(at, askedScale)) askedLast = frame;
        return IsSame(at, askedScale) && frame - askedSince >= RestingFrames;
    }

    static bool IsSame(float a, float b) => MathF.Abs(a - b) < b * .0001f;

    public void Dispose()
    {
        IsDisposed = true;
        pixels?.Dispose();
        padded?.Dispose();
        image.Dispose();
    }
}
