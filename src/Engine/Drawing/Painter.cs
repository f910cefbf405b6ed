using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// What a <see cref="Graphic"/> draws with. The canvas is set so that 0,0 is the object's pivot and one unit a unit of the object, y downwards as the
/// pictures count.
/// </summary>
public readonly ref struct Painter
{
    public required SKCanvas Canvas { get; init; }

    /// <summary>The object's rectangle around its pivot.</summary>
    public required SKRect Bounds { get; init; }

    /// <summary>Of everything above the object times that of the graphic itself.</summary>
    public required float Opacity { get; init; }

    /// <summary>Device pixels a unit of the object, to choose the size of textures by.</summary>
    public required float PixelScale { get; init; }

    /// <summary>The graphics card's side, or none on a plain surface.</summary>
    public GRRecordingContext? Gpu { get; init; }

    /// <summary>The memory behind the canvas, while nothing but its own edge cuts off what is drawn there.</summary>
    internal PlainPixels? Plain { get; init; }
}
