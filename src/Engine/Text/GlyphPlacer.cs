using System.Runtime.InteropServices;
using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>Puts the glyphs of fitted lines in their places, each line's runs in the order in which they are read.</summary>
sealed class GlyphPlacer(ShapedText text, LineFitter fitted, Alignment alignment, SKSize box)
{
    readonly record struct Part(int Run, int Start, int End, float Left, float Width);

    readonly List<ushort> ids = [];
    readonly List<SKPoint> points = [];

    public List<ColoredGlyphs> Place()
    {
        List<ColoredGlyphs> parts = [];
        Add(null);
        foreach (var stretch in text.Markup.Colors)
            if (!parts.Exists(part => part.Color == stretch.Color)) Add(stretch.Color);
        return parts;

        void Add(Color? color)
        {
            if (Place(color) is { } shapes) parts.Add(new(shapes, color));
        }
    }

    /// <summary>Where a character begins, on its baseline; behind the last one for the length of the text.</summary>
    public SKPoint CaretAt(int place)
    {
        var index = fitted.Lines.FindLastIndex(line => line.Start <= place);
        var line = fitted.Lines[index];
        var x = LeftOf(line) + line.Width * fitted.Size;
        foreach (var part in PartsOf(line))
            if (place >= part.Start && (place < text.Runs[part.Run].End || place == text.Text.Length && text.Runs[part.Run].End == place)) x = EdgeOf(part, place);
        return new(x, BaselineOf(index));
    }

    /// <summary>What lies behind the characters from one place to another: a rectangle for each stretch that runs one way.</summary>
    public IEnumerable<SKRect> AreasOf(int from, int to)
    {
        for (var index = 0; index < fitted.Lines.Count; index++)
            foreach (var part in PartsOf(fitted.Lines[index]))
            {
                var (first, last) = (Math.Clamp(from, part.Start, part.End), Math.Clamp(to, part.Start, part.End));
                if (last <= first) continue;
                var (a, b) = (EdgeOf(part, first), EdgeOf(part, last));
                yield return new(Math.Min(a, b), BaselineOf(index) - text.Up * fitted.Size, Math.Max(a, b), BaselineOf(index) + text.Down * fitted.Size);
            }
    }

    /// <summary>What a line shows of each run, from left to right.</summary>
    IEnumerable<Part> PartsOf(TextLine line)
    {
        var left = LeftOf(line);
        foreach (var run in VisualOrder(line))
        {
            var (start, end) = (Math.Max(text.Runs[run].Start, line.Start), Math.Min(text.Runs[run].End, line.Start + line.Length));
            var width = text.Width(start, end) * fitted.Size;
            yield return new(run, start, end, left, width);
            left += width;
        }
    }

    /// <summary>The side on which a character begins.</summary>
    float EdgeOf(in Part part, int place)
    {
        var before = text.Width(part.Start, place) * fitted.Size;
        return text.Runs[part.Run].Level % 2 == 1 ? part.Left + part.Width - before : part.Left + before;
    }

    float LeftOf(TextLine line) => (box.Width - line.Width * fitted.Size) * alignment.Share().X;

    float BaselineOf(int line) => (box.Height - fitted.Height) * alignment.Share().Y + text.Up * fitted.Size + line * fitted.Pitch;

    SKTextBlob? Place(Color? color)
    {
        using var builder = new SKTextBlobBuilder();
        for (var i = 0; i < fitted.Lines.Count; i++)
        {
            var line = fitted.Lines[i];
            var x = LeftOf(line);
            foreach (var run in VisualOrder(line)) x = AddRun(builder, run, line, color, x, BaselineOf(i));
        }
        return builder.Build();
    }

    float AddRun(SKTextBlobBuilder builder, int run, TextLine line, Color? color, float x, float baseline)
    {
        ids.Clear();
        points.Clear();
        var size = fitted.Size;
        foreach (var glyph in text.GlyphsOf(run))
        {
            if (glyph.Place < line.Start || glyph.Place >= line.Start + line.Length) continue;
            if (text.Markup.ColorAt(glyph.Place) == color)
            {
                ids.Add(glyph.Id);
                points.Add(new(x + glyph.X * size, baseline + glyph.Y * size));
            }
            x += glyph.Advance * size;
        }
        if (ids.Count == 0) return x;
        using var font = text.Runs[run].Font.At(size);
        builder.AddPositionedRun(CollectionsMarshal.AsSpan(ids), font, CollectionsMarshal.AsSpan(points));
        return x;
    }

    // Turns round every stretch of runs at or above each level, from the highest down to the lowest that runs to the left.
    List<int> VisualOrder(TextLine line)
    {
        List<int> order = [];
        for (var run = 0; run < text.Runs.Count; run++)
            if (text.Runs[run].Start < line.Start + line.Length && text.Runs[run].End > line.Start) order.Add(run);
        for (var level = order.Count == 0 ? 0 : order.Max(run => text.Runs[run].Level); level > 0; level--)
            for (int start = 0, end; start < order.Count; start = end + 1)
            {
                for (end = start; end < order.Count && text.Runs[order[end]].Level >= level; end++) { }
                order.Reverse(start, end - start);
            }
        return order;
    }
}

/// <summary>All placed glyphs of a text that share a colour tag, or that have none.</summary>
readonly record struct ColoredGlyphs(SKTextBlob Shapes, Color? Color);
