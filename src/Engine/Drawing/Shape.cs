using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>A plain form in the colour of its tint: a shadow on the ground, a dimmed background, a coloured patch.</summary>
public sealed class Shape : Graphic
{
    readonly SKPaint paint = new() { IsAntialias = true };

    public bool IsEllipse { get; set; }

    /// <summary>Radius of a rectangle's corners.</summary>
    public float Corner { get; set; }

    /// <summary>Only a line of this width along the inside of the edge is drawn; 0 fills the form.</summary>
    public float Line { get; set; }

    internal override bool IsSolid => !IsEllipse && Corner == 0 && Line == 0;

    protected internal override void Draw(in Painter painter)
    {
        paint.ColorF = Tint.WithAlpha(painter.Opacity).ToSkia();
        (paint.Style, paint.StrokeWidth) = (Line > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill, Line);
        var place = SKRect.Inflate(painter.Bounds, -Line / 2, -Line / 2);
        float corner = Corner - Line / 2;
        if (IsEllipse) painter.Canvas.DrawOval(place, paint);
        else if (corner > 0) painter.Canvas.DrawRoundRect(place, corner, corner, paint);
        else painter.Canvas.DrawRect(place, paint);
    }

    protected internal override void Describe(ref Appearance look)
    {
        look.Add(IsEllipse);
        look.Add(Corner);
        look.Add(Line);
    }

    protected override void OnDestroyed() => paint.Dispose();
}
