using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>
/// A picture whose exact pixels the game reads and writes: a painting, a cover that is rubbed off. Row 0 lies at the bottom, as everything in
/// the scene counts upwards.
/// </summary>
public sealed class PixelTexture(int width, int height)
{
    static long changes;

    readonly Pixel[] pixels = new Pixel[width * height];

    public int Width => width;
    public int Height => height;

    /// <summary>All rows one after the other, the lowest first. Say <see cref="Changed"/> after writing.</summary>
    public Span<Pixel> Pixels => pixels;

    /// <summary>Off: every pixel is drawn as a sharp square.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>Other pixels have another number, in whichever texture they are.</summary>
    internal long Version { get; private set; } = Interlocked.Increment(ref changes);

    internal PixelUpload? Upload { get; set; }

    public ref Pixel this[int x, int y] => ref pixels[y * width + x];

    /// <summary>The next frame shows what was written.</summary>
    public void Changed() => Version = Interlocked.Increment(ref changes);

    public PixelTexture Copy()
    {
        var copy = new PixelTexture(width, height) { Smooth = Smooth };
        pixels.CopyTo(copy.pixels, 0);
        return copy;
    }

    /// <summary>Reads a PNG or JPG file without altering a single value.</summary>
    /// <param name="side">Only a square of this size is read: a small file can hold a picture that needs gigabytes.</param>
    public static PixelTexture Read(Stream file, int? side = null)
    {
        using var data = SKData.Create(file);
        using var codec = SKCodec.Create(data) ?? throw new FormatException("neither a PNG nor a JPG picture");
        if (side != null && (codec.Info.Width, codec.Info.Height) != (side, side)) throw new FormatException($"the picture is {codec.Info.Width} x {codec.Info.Height}");
        using var bitmap = new SKBitmap(InfoFor(codec.Info.Width, codec.Info.Height));
        var result = codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        if (result != SKCodecResult.Success) throw new FormatException($"the picture ends too early or is damaged ({result})");
        var texture = new PixelTexture(bitmap.Width, bitmap.Height);
        texture.CopyRows(bitmap, static (own, rows) => rows.CopyTo(own));
        return texture;
    }

    /// <summary>What was drawn on a surface.</summary>
    internal static PixelTexture Read(SKSurface surface, int width, int height)
    {
        using var bitmap = new SKBitmap(InfoFor(width, height));
        surface.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        var texture = new PixelTexture(width, height);
        texture.CopyRows(bitmap, static (own, rows) => rows.CopyTo(own));
        return texture;
    }

    public void WritePng(Stream file)
    {
        using var image = ToImage();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        data.SaveTo(file);
    }

    internal SKImage ToImage()
    {
        using var bitmap = NewBitmap();
        WriteInto(bitmap);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    internal SKBitmap NewBitmap() => new(InfoFor(width, height));

    internal void WriteInto(SKBitmap bitmap) => CopyRows(bitmap, static (own, rows) => own.CopyTo(rows));

    /// <summary>Files and graphics cards count rows from the top.</summary>
    void CopyRows(SKBitmap bitmap, Action<Span<Pixel>, Span<Pixel>> copy)
    {
        var rows = MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan());
        for (var y = 0; y < height; y++) copy(pixels.AsSpan(y * width, width), rows.Slice((height - 1 - y) * width, width));
    }

    static SKImageInfo InfoFor(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
}
