using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>The memory behind a canvas that no graphics card draws. What knows its own pixels is written there several times faster than through the canvas.</summary>
/// <param name="Clip">Nothing may be written outside.</param>
sealed record PlainPixels(SKPixmap Memory, SKRectI Clip) : IDisposable
{
    /// <summary>None when the canvas keeps its colours in another way than the game's pictures.</summary>
    public static PlainPixels? Of(SKCanvas canvas)
    {
        if (!canvas.IsClipRect || canvas.Surface?.PeekPixels() is not { } memory) return null;
        if (memory.ColorType == SKImageInfo.PlatformColorType && memory.AlphaType != SKAlphaType.Unpremul) return new(memory, canvas.DeviceClipBounds);
        memory.Dispose();
        return null;
    }

    /// <summary>The same memory within the canvas's clip, unless that is no rectangle.</summary>
    public PlainPixels? In(SKCanvas canvas) => canvas.IsClipRect ? this with { Clip = canvas.DeviceClipBounds } : null;

    public void Dispose() => Memory.Dispose();
}
