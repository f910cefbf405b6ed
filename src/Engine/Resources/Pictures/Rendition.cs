using System.Runtime.InteropServices;
using Pemko.Engine.Drawing;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture drawn at one size, on the graphics card or in memory.</summary>
sealed class Rendition(SKImage image, float scale, GRRecordingContext? gpu) : IDisposable
{
    /// <summary>Empty pixels around a padded copy.</summary>
    public const int Margin = 2;

    Stay? asked;        // at another scale than its own
    (SKBitmap Bitmap, SKPixmap Pixels, EvenRuns? Runs)? softened, continued;
    (SKPixmap? Pixels, EvenRuns? Runs)? own;

    public SKImage Image => image;
    public float Scale => scale;
    public GRRecordingContext? Gpu => gpu;
    public long Bytes => (long)image.Width * image.Height * (4 + (softened == null ? 0 : 4) + (continued == null ? 0 : 4));
    public bool IsOpaque { get; } = image.AlphaType == SKAlphaType.Opaque;
    public long LastUsed { get; set; }
    public bool IsDisposed { get; private set; }

    /// <summary>Takes over an image in memory and, when there is a graphics card, moves it there.</summary>
    public static Rendition Of(SKImage image, float scale, GRRecordingContext? gpu)
    {
        if (gpu is not GRContext context) return new(image, scale, gpu);
        using (image) return new(image.ToTextureImage(context, mipmapped: false, budgeted: false), scale, gpu);
    }

    /// <summary>Its own pixels in memory, with the stretches of one colour; none where these are too short to be of use, or where all is solid and as quickly copied.</summary>
    public (SKPixmap? Pixels, EvenRuns? Runs) Even => own ??= !IsOpaque && image.PeekPixels() is { } pixels ? (pixels, EvenRuns.Of(pixels)) : default;

    /// <summary>A copy in plain memory with a margin, since smoothing looks beyond the edge. Made when it is first needed.</summary>
    /// <param name="goesOn">The margin has the colours of the edge, for an upright picture that meets its neighbours; else it is empty, so that edges become soft.</param>
    public (SKPixmap Pixels, EvenRuns? Runs) Padded(bool goesOn)
    {
        ref var made = ref goesOn ? ref continued : ref softened;
        if (made is { } known) return (known.Pixels, known.Runs);
        var bitmap = new SKBitmap(new SKImageInfo(image.Width + 2 * Margin, image.Height + 2 * Margin));
        image.ReadPixels(bitmap.Info.WithSize(image.Width, image.Height), bitmap.GetAddress(Margin, Margin), bitmap.RowBytes, 0, 0);
        if (goesOn) FillMargin(bitmap);
        var pixels = bitmap.PeekPixels();
        made = (bitmap, pixels, EvenRuns.Of(pixels));
        return (pixels, made.Value.Runs);
    }

    static void FillMargin(SKBitmap bitmap)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int width = bitmap.Width;
        for (int y = Margin; y < bitmap.Height - Margin; y++)
        {
            var row = pixels.Slice(y * width, width);
            row[..Margin].Fill(row[Margin]);
            row[^Margin..].Fill(row[^(Margin + 1)]);
        }
        var first = pixels.Slice(Margin * width, width);
        var last = pixels.Slice((bitmap.Height - Margin - 1) * width, width);
        for (int i = 0; i < Margin; i++)
        {
            first.CopyTo(pixels[(i * width)..]);
            last.CopyTo(pixels[((bitmap.Height - 1 - i) * width)..]);
        }
    }

    public bool IsExact(float at) => IsSame(scale, at);

    /// <summary>Whether the picture has been asked for at the same other scale for a while, so that it is worth drawing it anew for that.</summary>
    public bool Rests(float at, long frame)
    {
        if (asked == null || asked.IsOver(frame)) asked = new(at, frame);
        return IsSame(at, asked.Scale) && asked.Rests(frame);
    }

    static bool IsSame(float a, float b) => MathF.Abs(a - b) < b * .0001f;

    public void Dispose()
    {
        IsDisposed = true;
        Forget(softened);
        Forget(continued);
        own?.Pixels?.Dispose();
        image.Dispose();
    }

    static void Forget((SKBitmap Bitmap, SKPixmap Pixels, EvenRuns?)? copy)
    {
        copy?.Pixels.Dispose();
        copy?.Bitmap.Dispose();
    }
}
