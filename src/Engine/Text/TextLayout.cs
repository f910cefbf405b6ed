using Pemko.Engine.Drawing;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>
/// A text laid out in a box and ready to draw. Moving, turning, scaling, fading and new colours need no new layout.
/// </summary>
public sealed class TextLayout : IDisposable
{
    /// <summary>The fonts put letters together from pieces that overlap. Only drawn with a line these become one; else each joint is a dark knot.</summary>
    const float Hairline = .001f;

    readonly ShapedText text;
    readonly TextStyle style;
    readonly LineFitter fitted;
    readonly GlyphPlacer placer;
    readonly List<ColoredGlyphs> parts;
    readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
    readonly SKRect ink;

    /// <param name="box">Width and height to wrap and align in. A side of 0 is open: the text then starts, ends or is centred at 0.</param>
    public TextLayout(FontLibrary fonts, string text, in TextStyle style, SKSize box = default)
        : this(new ShapedText(fonts, text, style), style, box) { }

    TextLayout(ShapedText text, in TextStyle style, SKSize box)
    {
        this.text = text;
        this.style = style;
        fitted = new LineFitter(text, style, box.Width, box.Height);
        placer = new GlyphPlacer(text, fitted, style.Alignment, box);
        parts = placer.Place();
        ink = parts.Aggregate(SKRect.Empty, (all, part) => SKRect.Union(all, part.Shapes.Bounds));
    }

    /// <summary>What is shown, in natural order and without tags.</summary>
    public string Text => text.Text;

    public IReadOnlyList<TextLine> Lines => fitted.Lines;

    /// <summary>The size that best fit has found, or that of the style.</summary>
    public float FontSize => fitted.Size;

    /// <summary>What the letters cover, without outline and edge, seen from the upper left corner of the box.</summary>
    internal SKRect Ink => ink;

    public SKSize Size => SizeOf(fitted);

    /// <summary>The room that the text takes when its lines may be that wide.</summary>
    public SKSize Measure(float width) => SizeOf(new LineFitter(text, style, width, 0));

    /// <summary>Where a character begins, seen from the upper left corner of the box, on the line's baseline. The text's length asks for its end.</summary>
    public SKPoint CaretAt(int place) => placer.CaretAt(place);

    /// <summary>The rectangles behind the characters between two places, seen from the upper left corner of the box.</summary>
    public IEnumerable<SKRect> AreasOf(int from, int to) => placer.AreasOf(from, to);

    /// <summary>From the top of a line to its baseline, and to its foot.</summary>
    public (float Up, float Down) LineRoom => (text.Up * fitted.Size, text.Down * fitted.Size);

    /// <summary>The same text in another box, which is quicker than a new one.</summary>
    public TextLayout Fit(SKSize box) => new(text, style, box);

    /// <summary>Draws with the upper left corner of the box at x, y (y down).</summary>
    public void Draw(SKCanvas canvas, float x, float y, in TextLook look)
    {
        var outline = look.OutlineColor.A > 0 ? look.OutlineWidth : 0;
        var edged = look.EdgeDepth != 0 && look.EdgeColor.A > 0;
        // The layers of a fading text must not shine through each other.
        var together = look.Opacity < 1 && (outline > 0 || edged);
        var saved = canvas.Save();
        canvas.Translate(x, y);
        if (together)
        {
            paint.ColorF = new SKColorF(0, 0, 0, look.Opacity);
            canvas.SaveLayer(SKRect.Inflate(ink, outline + Math.Abs(look.EdgeDepth), outline + Math.Abs(look.EdgeDepth)), paint);
        }
        var opacity = together ? 1 : look.Opacity;
        if (edged) DrawEdge(canvas, look, outline, opacity);
        if (outline > 0) DrawParts(canvas, look.OutlineColor, opacity, outline);
        DrawParts(canvas, look.Color, opacity, 0, tagged: true);
        canvas.RestoreToCount(saved);
    }

    void DrawEdge(SKCanvas canvas, in TextLook look, float outline, float opacity)
    {
        canvas.Translate(0, look.EdgeDepth);
        DrawParts(canvas, look.EdgeColor, opacity, outline);
        canvas.Translate(0, -look.EdgeDepth);
    }

    void DrawParts(SKCanvas canvas, Color color, float opacity, float outline, bool tagged = false)
    {
        paint.StrokeWidth = MathF.Max(outline * 2, Hairline);
        foreach (var (shapes, tag) in parts)
        {
            var shown = tagged && tag is { } own ? own.WithAlpha(own.A * color.A) : color;
            paint.ColorF = new SKColorF(shown.R, shown.G, shown.B, shown.A * opacity);
            canvas.DrawText(shapes, 0, 0, paint);
        }
    }

    static SKSize SizeOf(LineFitter fitted) => new(fitted.Lines.Max(line => line.Width) * fitted.Size, fitted.Height);

    public void Dispose()
    {
        foreach (var part in parts) part.Shapes.Dispose();
        paint.Dispose();
    }
}
