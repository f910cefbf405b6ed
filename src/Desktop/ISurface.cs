using SkiaSharp;

namespace Pemko.Desktop;

/// <summary>What the window's pictures are drawn on.</summary>
interface ISurface : IDisposable
{
    /// <summary>The graphics card's side, or none.</summary>
    GRRecordingContext? Gpu { get; }

    /// <summary>A canvas for the next picture, or none when the surface is lost.</summary>
    SKCanvas? Begin(int width, int height);

    /// <summary>Puts the picture on the screen. False when the surface is lost.</summary>
    bool Show();
}
