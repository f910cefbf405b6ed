using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Draws pictures of the library into rectangles.</summary>
static class PictureDrawing
{
    /// <summary>Upright neighbours overlap by this part of a pixel, or rounding would leave gaps where they meet on the middle of one.</summary>
    const float Touch = .01f;

    /// <summary>Stretches the picture over the place; one with borders keeps its edges and corners as they are.</summary>
    /// <param name="paint">None for the picture's own colours.</param>
    /// <param name="isStill">It may then move by half a pixel to be as sharp as it can.</param>
    public static void Draw(this PictureAsset asset, in Painter painter, SKRect place, SKPaint? paint, bool isStill = false)
    {
        if (!asset.Borders.IsNone)
        {
            DrawStretched(asset, painter, place, paint);
            return;
        }
        var (x, y) = (place.Width / asset.Size.Width, place.Height / asset.Size.Height);
        if (asset.IsPanorama)
        {
            DrawStrips(asset, painter, place, paint, isStill, new(x, y));
            return;
        }
        var texture = asset.At(painter.PixelScale * MathF.Max(x, y), painter.Gpu);
        if (!isStill || !DrawSharp(texture, painter, place, paint)) texture.Draw(painter.Canvas, place, paint);
    }

    /// <summary>Writes the picture straight into memory, which takes a fifth of the canvas's time.</summary>
    /// <param name="isSoft">Its edges are smoothed; else they lie on whole pixels, where neighbours go on.</param>
    /// <param name="isStill">It may be drawn pixel on pixel.</param>
    /// <returns>False: the canvas is quicker, since not a single pixel has to be changed.</returns>
    public static bool DrawInto(this PictureAsset asset, PlainPixels target, in Painter painter, SKRect place, SKColor ink, bool isSoft, bool isStill)
    {
        var texture = asset.At(painter.PixelScale * MathF.Max(place.Width / asset.Size.Width, place.Height / asset.Size.Height));
        if (texture.Origin is not { } origin) return true;
        var matrix = painter.Canvas.TotalMatrix;
        var (source, onScreen) = (texture.Source, matrix.MapRect(place));
        bool isSharp = isStill && IsSharp(texture, onScreen);
        if (isSharp && ink == SKColors.White) return false;
        var toPixels = Matrix3x2.CreateTranslation(-Rendition.Margin, -Rendition.Margin) * (isSharp
            ? Matrix3x2.CreateTranslation(WholePixel(onScreen.Left), WholePixel(onScreen.Top))
            : Matrix3x2.CreateTranslation(-source.Left, -source.Top) * Matrix3x2.CreateScale(place.Width / source.Width, place.Height / source.Height)
                * Matrix3x2.CreateTranslation(place.Left, place.Top) * matrix.ToPlane());
        var area = SKRect.Create(Rendition.Margin, Rendition.Margin, texture.Image.Width, texture.Image.Height);
        if (!isSoft) area.Inflate(Touch, Touch);
        var (pixels, runs) = origin.Padded(goesOn: !isSoft);
        PartBlitter.Draw(target, pixels, area, toPixels, ink, isCut: !isSoft, runs);
        return true;
    }

    static void DrawStrips(PictureAsset asset, in Painter painter, SKRect place, SKPaint? paint, bool isStill, SKPoint stretch)
    {
        var seen = painter.Canvas.LocalClipBounds;
        seen = new((seen.Left - place.Left) / stretch.X, 0, (seen.Right - place.Left) / stretch.X, asset.Size.Height);
        foreach (var (strip, part) in asset.StripsIn(seen, painter.PixelScale * MathF.Max(stretch.X, stretch.Y), isStill))
        {
            var at = SKRect.Create(place.Left + part.Left * stretch.X, place.Top, part.Width * stretch.X, place.Height);
            strip.Draw(painter, at, paint, isStill);
        }
    }

    /// <summary>Pixel on pixel, when the texture has just the size of the place on screen.</summary>
    static bool DrawSharp(in PictureTexture texture, in Painter painter, SKRect place, SKPaint? paint)
    {
        var canvas = painter.Canvas;
        var matrix = canvas.TotalMatrix;
        var onScreen = matrix.MapRect(place);
        if (!IsSharp(texture, onScreen)) return false;
        if (paint == null && painter.Plain is { } memory && texture.Origin?.Even is ({ } pixels, { } runs))
        {
            EvenCopy.Draw(memory, pixels, runs, (int)WholePixel(onScreen.Left), (int)WholePixel(onScreen.Top));
            return true;
        }
        canvas.SetMatrix(SKMatrix.Identity);
        canvas.DrawImage(texture.Image, WholePixel(onScreen.Left), WholePixel(onScreen.Top), new SKSamplingOptions(SKFilterMode.Nearest), paint);
        canvas.SetMatrix(matrix);
        return true;
    }

    static bool IsSharp(in PictureTexture texture, SKRect onScreen) =>
        MathF.Abs(onScreen.Width - texture.Image.Width) <= .51f && MathF.Abs(onScreen.Height - texture.Image.Height) <= .51f;

    /// <summary>Middles often lie on half pixels. These all go one way, whatever the last digits say, or pictures that touch would part.</summary>
    static float WholePixel(float edge) => MathF.Floor(edge + .4f);

    static void DrawStretched(PictureAsset asset, in Painter painter, SKRect place, SKPaint? paint)
    {
        var (texture, borders) = (asset.At(painter.PixelScale, painter.Gpu), asset.Borders);
        var rim = texture.Rim / texture.Scale;
        Span<float> fromX = stackalloc float[4], fromY = stackalloc float[4], toX = stackalloc float[4], toY = stackalloc float[4];
        borders = borders.Wider(rim);
        borders.DivideWidth(fromX, 0, texture.Image.Width, texture.Scale);
        borders.DivideHeight(fromY, 0, texture.Image.Height, texture.Scale);
        borders.DivideWidth(toX, place.Left - rim, place.Right + rim);
        borders.DivideHeight(toY, place.Top - rim, place.Bottom + rim);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var from = new SKRect(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]);
                var to = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                if (!from.IsEmpty && !to.IsEmpty) painter.Canvas.DrawImage(texture.Image, from, to, texture.Sampling, paint);
            }
    }
}
