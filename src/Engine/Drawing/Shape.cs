using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>A plain form in the colour of its tint: a shadow on the ground, a dimmed background, a coloured patch.</summary>
public sealed class Shape : Graphic
{
    public bool IsEllipse { get; set; }

    /// <summary>Radius of a rectangle's corners.</summary>
    public float Corner { get; set; }

    protected internal override void Draw(in Painter painter)
    {
        using var paint = new SKPaint { IsAntialias = true, ColorF = Tint.WithAlpha(painter.Opacity).ToSkia() };
        if (IsEllipse) painter.Canvas.DrawOval(painter.Bounds, paint);
        else if (Corner > 0) painter.Canvas.DrawRoundRect(painter.Bounds, Corner, Corner, paint);
        else painter.Canvas.DrawRect(painter.Bounds, paint);
    }
}
