using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture with borders, stretched once for all to a size: its corners are drawn, not copied, and so as sharp as any other picture.</summary>
sealed class StretchedSource(CanvasSource inner, Borders borders, SKSize size) : CanvasSource
{
    public override SKSize Size => size;

    internal override void Draw(SKCanvas canvas)
    {
        Span<float> fromX = stackalloc float[4], fromY = stackalloc float[4], toX = stackalloc float[4], toY = stackalloc float[4];
        borders.DivideWidth(fromX, 0, inner.Size.Width);
        borders.DivideHeight(fromY, 0, inner.Size.Height);
        borders.DivideWidth(toX, 0, size.Width);
        borders.DivideHeight(toY, 0, size.Height);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                Draw(canvas, new(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]), new(toX[column], toY[row], toX[column + 1], toY[row + 1]));
    }

    void Draw(SKCanvas canvas, SKRect from, SKRect to)
    {
        if (from.IsEmpty || to.IsEmpty) return;
        canvas.Save();
        canvas.ClipRect(to);
        canvas.Translate(to.Left, to.Top);
        canvas.Scale(to.Width / from.Width, to.Height / from.Height);
        canvas.Translate(-from.Left, -from.Top);
        inner.Draw(canvas);
        canvas.Restore();
    }
}
