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
    public long LastUsed { get; set; }

    /// <summary>Whether the picture has been asked for at the same other scale for a while, so that it is worth drawing it anew for that.</summary>
    public bool Rests(float at, long frame)
    {
        if (at == askedScale) askedLast = frame;
        else if (askedLast < frame - 1) (askedScale, askedSince, askedLast) = (at, frame, frame);
        return at == askedScale && frame - askedSince >= RestingFrames;
    }

    public void Dispose() => image.Dispose();
}
