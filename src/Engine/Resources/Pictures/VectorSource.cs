using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A vector picture: drawn anew for each size.</summary>
sealed class VectorSource(SKPicture picture, float rim = 0) : PictureSource
{
    const int MostPixels = 1 << 24, LongestSide = 8192, BandPixels = 1 << 18;

    public override SKSize Size => picture.CullRect.Size;

    public override float Rim => rim;

    public override float ClosestScale(float scale)
    {
        var longest = LongestSide / MathF.Max(Size.Width, Size.Height);
        return MathF.Min(scale, MathF.Min(longest, MathF.Sqrt(MostPixels / (Size.Width * Size.Height))));
    }

    public override SKImage Draw(float scale)
    {
        var info = Pixels(scale);
        using var bitmap = new SKBitmap(info);
        var bands = Math.Clamp(info.Width * info.Height / BandPixels, 1, 16);
        if (bands == 1) DrawBand(bitmap, 0, info.Height);
        else Parallel.For(0, bands, band => DrawBand(bitmap, info.Height * band / bands, info.Height * (band + 1) / bands));
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>Landscapes take a while; drawn in bands, all processor cores share the work.</summary>
    void DrawBand(SKBitmap bitmap, int top, int bottom)
    {
        using var surface = SKSurface.Create(bitmap.Info.WithSize(bitmap.Width, bottom - top), bitmap.GetAddress(0, top), bitmap.RowBytes);
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Translate(0, -top);
        surface.Canvas.Scale(bitmap.Width / (Size.Width + rim * 2), bitmap.Height / (Size.Height + rim * 2));
        surface.Canvas.Translate(rim, rim);
        surface.Canvas.DrawPicture(picture);
    }

    public override void Dispose() => picture.Dispose();
}
