using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture drawn at one size, on the graphics card or in memory.</summary>
sealed class Rendition(SKImage image, float scale, GRRecordingContext? gpu) : IDisposable
{
    const int RestingFrames = 8;

    float askedScale;
    long askedSince, askedLast = -2;

    public SKImage Image => image;
    public float Scale => scale;
    public GRRecordingContext? Gpu => gpu;
    public long Bytes { get; } = (long)image.Width * image.Height * 4;
    public bool IsOpaque { get; } = image.AlphaType == SKAlphaType.Opaque;
    public long LastUsed { get; set; }
    public bool IsDisposed { get; private set; }

    /// <summary>Takes over an image in memory and, when there is a graphics card, moves it there.</summary>
    public static Rendition Of(SKImage image, float scale, GRRecordingContext? gpu)
    {
        if (gpu is not GRContext context) return new(image, scale, gpu);
        using (image) return new(image.ToTextureImage(context, mipmapped: false, budgeted: false), scale, gpu);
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
        image.Dispose();
    }
}
