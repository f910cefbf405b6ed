using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>A line with round ends through points of its object, in the colour of its tint.</summary>
public sealed class Curve : Graphic
{
    readonly List<Vector2> drawn = [];
    readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    SKPath? path;
    bool drawnSmooth;
    int version;        // of the path

    /// <summary>In the object's units from its pivot, y upwards.</summary>
    public List<Vector2> Points { get; set; } = [];

    public float Width { get; set; } = 6;

    /// <summary>A line in another colour that shows on both sides; 0 for none.</summary>
    public float EdgeWidth { get; set; }

    public Color EdgeColor { get; set; } = Color.White;

    /// <summary>Bends softly through the points instead of turning at them.</summary>
    public bool Smooth { get; set; }

    /// <summary>The part of the line that shows, from 0, nothing, to 1.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>Length of the dashes, 0 for an unbroken line. With round ends, a tiny length makes dots.</summary>
    public float Dash { get; set; }

    public float Gap { get; set; } = 12;

    protected internal override void Draw(in Painter painter)
    {
        if (Points.Count < 2 || Amount <= 0) return;
        UpdatePath();
        using var effect = Effect();
        paint.PathEffect = effect;
        if (EdgeWidth <= 0) DrawLine(painter.Canvas, Width, Tint.WithAlpha(painter.Opacity));
        else DrawWithEdge(painter);
    }

    protected internal override void Describe(ref Appearance look)
    {
        look.Area = default;
        if (Points.Count < 2 || Amount <= 0) return;
        UpdatePath();
        look.Area = SKRect.Inflate(path!.Bounds, Width / 2 + EdgeWidth, Width / 2 + EdgeWidth);
        look.Add(version);
        look.Add(EdgeColor);
        look.Add(new Vector4(Width, EdgeWidth, Dash, Gap));
        look.Add(Amount);
    }

    /// <summary>Line and edge fade as one, or the edge would shine through.</summary>
    void DrawWithEdge(in Painter painter)
    {
        bool fades = painter.Opacity < 1;
        if (fades)
        {
            using var fade = new SKPaint { ColorF = new(0, 0, 0, painter.Opacity) };
            painter.Canvas.SaveLayer(fade);
        }
        DrawLine(painter.Canvas, Width + 2 * EdgeWidth, EdgeColor);
        DrawLine(painter.Canvas, Width, Tint.WithAlpha(1));
        if (fades) painter.Canvas.Restore();
    }

    void DrawLine(SKCanvas canvas, float width, Color color)
    {
        (paint.StrokeWidth, paint.ColorF) = (width, color.ToSkia());
        canvas.DrawPath(path, paint);
    }

    SKPathEffect? Effect()
    {
        var growing = Amount < 1 ? SKPathEffect.CreateTrim(0, Amount) : null;
        if (Dash <= 0) return growing;
        var dashes = SKPathEffect.CreateDash([Dash, Gap], 0);
        if (growing is null) return dashes;
        using (growing)
        using (dashes) return SKPathEffect.CreateCompose(dashes, growing);
    }

    void UpdatePath()
    {
        if (path != null && drawnSmooth == Smooth && Points.SequenceEqual(drawn)) return;
        version++;
        drawn.Clear();
        drawn.AddRange(Points);
        drawnSmooth = Smooth;
        path?.Dispose();
        using var builder = new SKPathBuilder();
        builder.MoveTo(Down(Points[0]));
        for (var i = 1; i < Points.Count; i++)
            if (Smooth) BendTo(builder, i);
            else builder.LineTo(Down(Points[i]));
        path = builder.Detach();
    }

    /// <summary>Each point is passed in the direction from the one before to the one after it.</summary>
    void BendTo(SKPathBuilder builder, int i)
    {
        var (from, to) = (Points[i - 1], Points[i]);
        var before = Points[Math.Max(i - 2, 0)];
        var after = Points[Math.Min(i + 1, Points.Count - 1)];
        builder.CubicTo(Down(from + (to - before) / 6), Down(to - (after - from) / 6), Down(to));
    }

    static SKPoint Down(Vector2 point) => new(point.X, -point.Y);

    protected override void OnDestroyed()
    {
        path?.Dispose();
        paint.Dispose();
    }
}
