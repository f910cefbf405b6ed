using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Pemko.Engine.Text;

/// <summary>
/// A text turned into glyphs, once for all sizes: lengths are in font sizes. To try another size or width is then only adding up.
/// </summary>
sealed class ShapedText
{
    [ThreadStatic] static Buffer? buffer;

    readonly List<Glyph[]> glyphs = [];
    readonly float[] edges;

    public ShapedText(FontLibrary fonts, string source, in TextStyle style)
    {
        Markup = style.AsTyped ? new(source, []) : Markup.Parse(source);
        var language = style.Language != "" ? style.Language : fonts.Language;
        Text = style.Capitals ? Characters.ToCapitals(Markup.Text, language) : Markup.Text;
        var levels = new byte[Text.Length];
        var rightToLeft = style.Direction == TextDirection.Automatic ? Bidi.IsRightToLeft(Text, fonts.RunsToLeft) : style.Direction == TextDirection.RightToLeft;
        Bidi.FindLevels(Text, rightToLeft, levels);
        var font = fonts.Find(style.Font);
        Runs = RunFinder.Find(fonts, font, Text, levels);
        foreach (var run in Runs)
        {
            glyphs.Add(Shape(run, language));
            Up = Math.Max(Up, run.Font.Entry.Up);
            Down = Math.Max(Down, run.Font.Entry.Down);
        }
        if (Runs.Count == 0) (Up, Down) = (font.Entry.Up, font.Entry.Down);
        edges = FindEdges();
        Breaks = LineBreaks.Find(Text, FindClusters(), fonts);
    }

    public string Text { get; }
    public Markup Markup { get; }
    public List<TextRun> Runs { get; }

    /// <summary>The room of a line above and below its baseline.</summary>
    public float Up { get; }
    public float Down { get; }

    /// <summary>May a line begin at this character?</summary>
    public LineBreak[] Breaks { get; }

    /// <summary>The glyphs of a run, from left to right.</summary>
    public ReadOnlySpan<Glyph> GlyphsOf(int run) => glyphs[run];

    public float Width(int start, int end) => edges[end] - edges[start];

    Glyph[] Shape(TextRun run, string language)
    {
        buffer ??= new Buffer();
        buffer.ClearContents();
        buffer.AddUtf16(Text, run.Start, run.End - run.Start);
        buffer.Direction = run.Level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.Script = run.Script;
        if (language != "" && !run.Font.Entry.IgnoreLanguage) buffer.Language = new Language(language);
        run.Font.Shape(buffer);
        var unit = run.Font.Unit;
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        var shaped = new Glyph[infos.Length];
        for (var i = 0; i < shaped.Length; i++)
        {
            var place = positions[i];
            shaped[i] = new((ushort)infos[i].Codepoint, (int)infos[i].Cluster, place.XAdvance * unit, place.XOffset * unit, -place.YOffset * unit);
        }
        return shaped;
    }

    float[] FindEdges()
    {
        var sums = new float[Text.Length + 1];
        foreach (var run in glyphs)
            foreach (var glyph in run) sums[glyph.Place + 1] += glyph.Advance;
        for (var i = 1; i < sums.Length; i++) sums[i] += sums[i - 1];
        return sums;
    }

    bool[] FindClusters()
    {
        var begins = new bool[Text.Length];
        foreach (var run in glyphs)
            foreach (var glyph in run) begins[glyph.Place] = true;
        return begins;
    }
}
