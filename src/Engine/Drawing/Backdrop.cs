using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>A picture of what has stood still at the back for a while, such as a landscape. Whatever moves in front of it is drawn onto a copy of that, instead of onto all layers anew.</summary>
sealed class Backdrop
{
    /// <summary>Pictures in which nothing of it may change before it is worth keeping.</summary>
    const int Quiet = 20;

    SKSurface? surface;
    SKPixmap? memory;
    int quiet, candidate;

    /// <summary>This many graphics from the back are on it.</summary>
    public int Count { get; private set; }

    /// <param name="still">This many graphics from the back look as in the last picture.</param>
    /// <returns>Whether more of them should be kept: this many.</returns>
    public int? Watch(int still)
    {
        if (still < Count) Forget();
        candidate = quiet == 0 ? still : Math.Min(candidate, still);
        if (++quiet < Quiet) return null;
        quiet = 0;
        return candidate > Count ? candidate : null;
    }

    public SKCanvas Begin(SKImageInfo window)
    {
        Forget();
        surface = SKSurface.Create(window);
        return surface.Canvas;
    }

    public void Keep(int count) => (Count, memory) = (count, surface!.PeekPixels());

    public void Forget()
    {
        memory?.Dispose();
        surface?.Dispose();
        (Count, memory, surface) = (0, null, null);
    }

    public void CopyTo(PlainPixels target)
    {
        var from = memory!.GetPixelSpan();
        var to = target.Memory.GetPixelSpan();
        int start = target.Clip.Left * memory.BytesPerPixel, length = target.Clip.Width * memory.BytesPerPixel;
        for (int y = target.Clip.Top; y < target.Clip.Bottom; y++) from.Slice(y * memory.RowBytes + start, length).CopyTo(to[(y * target.Memory.RowBytes + start)..]);
    }
}
