using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture that is drawn like any other, only into memory.</summary>
abstract class CanvasSource : PictureSource
{
    const int BandPixels = 1 << 18;

    /// <summary>Landscapes take a while; drawn in bands, all processor cores share the work.</summary>
    protected virtual int MostBands => 16;

    /// <summary>Draws the picture from 0,0 to its size; only a part of it may be seen.</summary>
    internal abstract void Draw(SKCanvas canvas);

    public override SKImage Draw(float scale) => Draw(scale, 0, int.MaxValue);

    /// <summary>Only a strip of the picture, for one that is wider than a texture can be.</summary>
    /// <param name="left">Where it begins, in pixels of the whole picture at this scale.</param>
    /// <param name="width">At most; the last one may be narrower.</param>
    public SKImage Draw(float scale, int left, int width)
    {
        var whole = Pixels(scale);
        var bitmap = new SKBitmap(new SKImageInfo(Math.Min(width, whole.Width - left), whole.Height));
        var matrix = SKMatrix.CreateTranslation(Rim, Rim)
            .PostConcat(SKMatrix.CreateScale(whole.Width / (Size.Width + Rim * 2), whole.Height / (Size.Height + Rim * 2)))
            .PostConcat(SKMatrix.CreateTranslation(-left, 0));
        var bands = Math.Clamp(bitmap.Width * bitmap.Height / BandPixels, 1, MostBands);
        if (bands == 1) DrawBand(bitmap, matrix, 0, bitmap.Height);
        else Parallel.For(0, bands, band => DrawBand(bitmap, matrix, bitmap.Height * band / bands, bitmap.Height * (band + 1) / bands));
        return ToImage(bitmap);
    }

    void DrawBand(SKBitmap bitmap, SKMatrix matrix, int top, int bottom)
    {
        using var surface = SKSurface.Create(bitmap.Info.WithSize(bitmap.Width, bottom - top), bitmap.GetAddress(0, top), bitmap.RowBytes);
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateTranslation(0, -top)));
        Draw(surface.Canvas);
    }

    /// <summary>One that lets nothing shine through says so: it is drawn faster, and what it covers needn't be drawn at all.</summary>
    static SKImage ToImage(SKBitmap bitmap)
    {
        using var pixels = bitmap.PeekPixels();
        using var known = pixels.WithAlphaType(IsOpaque(MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan())) ? SKAlphaType.Opaque : SKAlphaType.Premul);
        return SKImage.FromPixels(known, (_, _) => bitmap.Dispose());
    }

    static bool IsOpaque(ReadOnlySpan<uint> pixels)
    {
        const uint Alpha = 0xff000000;
        if ((pixels[0] & pixels[^1] & Alpha) != Alpha) return false;
        var all = new Vector<uint>(uint.MaxValue);
        foreach (var some in MemoryMarshal.Cast<uint, Vector<uint>>(pixels)) all &= some;
        foreach (var one in pixels[^(pixels.Length % Vector<uint>.Count)..]) all &= new Vector<uint>(one);
        return Vector.EqualsAll(all & new Vector<uint>(Alpha), new Vector<uint>(Alpha));
    }
}
