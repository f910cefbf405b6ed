using HarfBuzzSharp;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>One font file: its shapes for drawing and its rules for joining and placing letters, both on the same mapped bytes.</summary>
public sealed class FontFace : IDisposable
{
    readonly SKData data;
    readonly Blob blob;
    readonly Face face;
    readonly Font shaper;
    SKTypeface? typeface;

    internal FontFace(FontEntry entry, SKData data)
    {
        Entry = entry;
        this.data = data;
        blob = new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly);
        face = new Face(blob, 0);
        shaper = new Font(face);
        shaper.GetScale(out _, out var unitsPerEm);
        if (face.GlyphCount == 0 || unitsPerEm <= 0) throw new InvalidDataException($"{entry.File} is no font");
        Unit = entry.Scale / unitsPerEm;
    }

    public string Name => Entry.Name;

    public SKTypeface Typeface => typeface ??= SKTypeface.FromData(data) ?? throw new InvalidDataException($"{Entry.File} can't be drawn");

    internal FontEntry Entry { get; }

    /// <summary>The length of one of the font's own units, in font sizes.</summary>
    internal float Unit { get; }

    internal bool Holds(int codePoint) => shaper.TryGetNominalGlyph(codePoint, out _) && !Entry.Not.Contains((char)codePoint);

    internal bool HoldsAll(ReadOnlySpan<char> text)
    {
        foreach (var rune in text.EnumerateRunes())
            if (!Characters.IsInvisible(rune.Value) && !Holds(rune.Value)) return false;
        return true;
    }

    internal void Shape(HarfBuzzSharp.Buffer buffer) => shaper.Shape(buffer);

    /// <summary>A pen for this font. Without hinting and with exact widths, letters stand evenly at every scale and move smoothly.</summary>
    internal SKFont At(float size) => new(Typeface, size * Entry.Scale)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
        BaselineSnap = false,
    };

    public void Dispose()
    {
        typeface?.Dispose();
        shaper.Dispose();
        face.Dispose();
        blob.Dispose();
        data.Dispose();
    }
}
