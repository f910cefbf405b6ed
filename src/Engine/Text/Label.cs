using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>
/// A text in the object's rectangle, in natural order whatever its script. It is laid out again only when the text, its style, the
/// rectangle or the game's language changes; <see cref="Graphic.Tint"/> is its colour.
/// </summary>
public sealed class Label : Graphic, IPreferredSize, IPrepares
{
    TextLayout? layout;
    int version;        // of the layout
    int fontVersion;
    Vector2 box;
    TextStyle style = new();

    /// <summary>May hold colour tags: &lt;color=#RRGGBB&gt;…&lt;/color&gt;.</summary>
    public string Text
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Forget();
        }
    } = "";

    /// <summary>A font's name; empty for the font of the game's language.</summary>
    public string Font { get => style.Font; set => Set(style with { Font = value }); }

    /// <summary>Whose rules hold, by its code; empty for the game's language.</summary>
    public string Language { get => style.Language; set => Set(style with { Language = value }); }

    public float FontSize { get => style.Size; set => Set(style with { Size = value }); }

    /// <summary>Shrinks the text from the largest size until it fits the rectangle, at most to the smallest one.</summary>
    public bool BestFit { get => style.BestFit; set => Set(style with { BestFit = value }); }

    public float MinSize { get => style.MinSize; set => Set(style with { MinSize = value }); }

    /// <summary>0: the font size.</summary>
    public float MaxSize { get => style.MaxSize; set => Set(style with { MaxSize = value }); }

    /// <summary>With best fit: takes a second line only when the text is too long at the smallest size.</summary>
    public bool KeepOneLine { get => style.KeepOneLine; set => Set(style with { KeepOneLine = value }); }

    public float LineSpacing { get => style.LineSpacing; set => Set(style with { LineSpacing = value }); }

    public Alignment Alignment { get => style.Alignment; set => Set(style with { Alignment = value }); }

    public bool Capitals { get => style.Capitals; set => Set(style with { Capitals = value }); }

    /// <summary>For text fields: tags are letters like all others, and a line that was only begun counts.</summary>
    public bool AsTyped { get => style.AsTyped; set => Set(style with { AsTyped = value }); }

    public TextDirection Direction { get => style.Direction; set => Set(style with { Direction = value }); }

    public Color OutlineColor { get; set; } = Color.White;

    public float OutlineWidth { get; set; }

    /// <summary>The tone below the letters, as on ribbons: the same letters again, that much lower.</summary>
    public Color EdgeColor { get; set; } = Color.Black;

    public float EdgeDepth { get; set; }

    /// <summary>The rendered lines, as they are drawn now.</summary>
    public IReadOnlyList<TextLine> Lines => Current.Lines;

    /// <summary>The size that best fit has found.</summary>
    public float ShownSize => Current.FontSize;

    /// <summary>The room that the text would take without being wrapped.</summary>
    public Vector2 PreferredSize => Measure(0);

    /// <summary>The room that the text takes when it may be that wide; 0 for any width.</summary>
    public Vector2 Measure(float width)
    {
        var size = Current.Measure(width);
        return new(size.Width, size.Height);
    }

    /// <summary>For text fields: where a character begins, on its baseline, in the object's units from its pivot. The text's length asks for its end.</summary>
    public Vector2 CaretAt(int place)
    {
        var caret = Current.CaretAt(place);
        return new Vector2(caret.X, Object.Size.Y - caret.Y) + Object.LowerLeft;
    }

    /// <summary>For text fields: the upright line at which the next character would stand, from the object's upper left corner downwards.</summary>
    internal SKRect CaretAreaAt(int place)
    {
        var (foot, room) = (Current.CaretAt(place), Current.LineRoom);
        return new(foot.X, foot.Y - room.Up, foot.X, foot.Y + room.Down);
    }

    internal IEnumerable<SKRect> AreasOf(int from, int to) => Current.AreasOf(from, to);

    void IPrepares.Prepare(Preparation ahead) => ahead.Add(World.Fonts.IsWarm);

    protected internal override void Draw(in Painter painter)
    {
        if (Text == "") return;
        var look = new TextLook(Tint.WithAlpha(1))
        {
            Opacity = painter.Opacity,
            OutlineColor = OutlineColor,
            OutlineWidth = OutlineWidth,
            EdgeColor = EdgeColor,
            EdgeDepth = EdgeDepth,
        };
        Current.Draw(painter.Canvas, painter.Bounds.Left, painter.Bounds.Top, look);
    }

    protected internal override void Describe(ref Appearance look)
    {
        if (Text == "") look.Area = default;
        else
        {
            var (letters, rim) = (Current.Ink, OutlineWidth + MathF.Abs(EdgeDepth) + 1);
            letters.Offset(look.Area.Left, look.Area.Top);
            look.Area = SKRect.Inflate(letters, rim, rim);
        }
        look.Add(version);
        look.Add(OutlineColor);
        look.Add(OutlineWidth);
        look.Add(EdgeColor);
        look.Add(EdgeDepth);
    }

    protected override void OnDestroyed() => Forget();

    TextLayout Current
    {
        get
        {
            var fonts = World.Fonts;
            if (fontVersion != fonts.Version) Forget();
            if (layout != null && box == Object.Size) return layout;
            if (Font != "" && !fonts.Has(Font)) World.Log.ErrorOnce($"{Object.Path}: there is no font \"{Font}\"");
            (fontVersion, box) = (fonts.Version, Object.Size);
            var old = layout;
            layout = old?.Fit(new(box.X, box.Y)) ?? new(fonts, Text, style, new(box.X, box.Y));
            old?.Dispose();
            version++;
            return layout;
        }
    }

    void Set(in TextStyle changed)
    {
        if (style == changed) return;
        style = changed;
        Forget();
    }

    void Forget()
    {
        layout?.Dispose();
        layout = null;
        if (IsRunning) Object.AskForRoom();
    }
}
