using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Draws pictures of the library into rectangles.</summary>
static class PictureDrawing
{
    /// <summary>Stretches the picture over the place; one with borders keeps its edges and corners as they are.</summary>
    public static void Draw(this PictureAsset asset, in Painter painter, SKRect place, SKPaint? paint)
    {
        var (x, y) = (place.Width / asset.Size.Width, place.Height / asset.Size.Height);
        if (asset.Borders.IsNone || x == 1 && y == 1)
        {
            var scale = painter.PixelScale * MathF.Max(x, y);
            asset.At(scale, painter.Gpu).Draw(painter.Canvas, place, scale, paint);
        }
        else DrawStretched(asset, painter, place, paint);
    }

    static void DrawStretched(PictureAsset asset, in Painter painter, SKRect place, SKPaint? paint)
    {
        var (texture, borders) = (asset.At(painter.PixelScale, painter.Gpu), asset.Borders);
        Span<float> fromX = stackalloc float[4], fromY = stackalloc float[4], toX = stackalloc float[4], toY = stackalloc float[4];
        Divide(fromX, 0, texture.Source.Right, borders.Left * texture.Scale, borders.Right * texture.Scale);
        Divide(fromY, 0, texture.Source.Bottom, borders.Top * texture.Scale, borders.Bottom * texture.Scale);
        Divide(toX, place.Left, place.Right, borders.Left, borders.Right);
        Divide(toY, place.Top, place.Bottom, borders.Top, borders.Bottom);
        var sampling = texture.Sampling(painter.PixelScale);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var from = new SKRect(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]);
                var to = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                if (!from.IsEmpty && !to.IsEmpty) painter.Canvas.DrawImage(texture.Image, from, to, sampling, paint);
            }
    }

    /// <summary>Start, end of the first border, start of the last one, end. Where there is no room for both, they shrink alike.</summary>
    static void Divide(Span<float> at, float start, float end, float first, float last)
    {
        var shrunk = MathF.Min(1, (end - start) / MathF.Max(first + last, .001f));
        (at[0], at[1], at[2], at[3]) = (start, start + first * shrunk, end - last * shrunk, end);
    }
}
