using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Controls;

/// <summary>Shows in a text field where the next letter will stand, which letters are marked, and which are only half written.</summary>
public sealed class TextCursor : Graphic
{
    const double BlinkSeconds = .5;
    const float Width = 2.5f, Line = 2;

    readonly SKPaint paint = new() { IsAntialias = true };
    double shownSince;

    /// <summary>Lies behind marked letters, so it must let them shine through.</summary>
    public Color Marking { get; set; } = Color.Black.WithAlpha(.2f);

    internal Label? Label { get; set; }
    internal int Place { get; private set; }
    internal (int From, int To) Marked { get; private set; }
    internal (int From, int To) Composed { get; private set; }

    bool IsOn => (World.Clock.RealNow - shownSince) % (2 * BlinkSeconds) < BlinkSeconds;

    internal void Show(int place, (int, int) marked, (int, int) composed)
    {
        (Place, Marked, Composed) = (place, marked, composed);
        shownSince = World.Clock.RealNow;
    }

    protected internal override void Draw(in Painter painter)
    {
        if (!Label.Exists()) return;
        painter.Canvas.Save();
        painter.Canvas.Translate(painter.Bounds.Left, painter.Bounds.Top);
        paint.ColorF = Marking.WithAlpha(Marking.A * painter.Opacity).ToSkia();
        foreach (var area in Label.AreasOf(Marked.From, Marked.To)) painter.Canvas.DrawRect(area, paint);
        paint.ColorF = Tint.WithAlpha(painter.Opacity).ToSkia();
        foreach (var area in Label.AreasOf(Composed.From, Composed.To)) painter.Canvas.DrawRect(area.Left, area.Bottom - Line, area.Width, Line, paint);
        if (IsOn)
        {
            var caret = Label.CaretAreaAt(Place);
            float left = MathF.Max(0, MathF.Min(caret.Left - Width / 2, painter.Bounds.Width - Width));       // at the very edge half of it would be cut off
            painter.Canvas.DrawRect(left, caret.Top, Width, caret.Height, paint);
        }
        painter.Canvas.Restore();
    }

    protected internal override void Describe(ref Appearance look)
    {
        look.Area = SKRect.Inflate(look.Area, Width, Width);
        look.Add(Label?.Text);
        look.Add((Place, Marked, Composed));
        look.Add(Marking);
        look.Add(IsOn);
    }

    protected override void OnDestroyed() => paint.Dispose();
}
