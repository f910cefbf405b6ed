using System.Globalization;
using HarfBuzzSharp;

namespace Pemko.Engine.Text;

/// <summary>Cuts a text into runs: where the direction, the script or the font changes.</summary>
static class RunFinder
{
    public static List<TextRun> Find(FontLibrary fonts, FontFace preferred, string text, ReadOnlySpan<byte> levels)
    {
        List<TextRun> runs = [];
        var scripts = FindScripts(text);
        for (int start = 0, end; start < text.Length; start = end)
        {
            for (end = start + 1; end < text.Length; end++)
                if (levels[end] != levels[start] || scripts[end] != scripts[start]) break;
            AddRuns(runs, fonts, text, new(start, end, levels[start], scripts[start], preferred));
        }
        return runs;
    }

    // Spaces, digits and punctuation belong to the letters before them, at the beginning to those after them.
    static Script[] FindScripts(string text)
    {
        var scripts = new Script[text.Length];
        var current = Script.Common;
        var place = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            var script = UnicodeFunctions.Default.GetScript(rune.Value);
            if (script == Script.Katakana) script = Script.Hiragana;
            if (script != Script.Common && script != Script.Inherited)
            {
                if (current == Script.Common) scripts.AsSpan(0, place).Fill(script);
                current = script;
            }
            scripts.AsSpan(place, rune.Utf16SequenceLength).Fill(current);
            place += rune.Utf16SequenceLength;
        }
        TakeOutNumbers(text, scripts);
        // Chinese characters beside Japanese ones are Japanese, and must not come from a Chinese font.
        if (scripts.Contains(Script.Hiragana)) scripts.Replace(Script.Han, Script.Hiragana);
        return scripts;
    }

    // Children learn the numbers: 3 looks the same in every language, also where a font has a 3 of its own.
    static void TakeOutNumbers(string text, Script[] scripts)
    {
        if (!scripts.AsSpan().ContainsAnyExcept(Script.Common)) scripts.AsSpan().Fill(Script.Latin);
        for (var i = 0; i < text.Length; i++)
            if (char.IsAsciiDigit(text[i]) || i > 0 && i + 1 < text.Length && text[i] is '.' or ',' or ':' && char.IsAsciiDigit(text[i - 1]) && char.IsAsciiDigit(text[i + 1]))
                scripts[i] = Script.Latin;
    }

    static void AddRuns(List<TextRun> runs, FontLibrary fonts, string text, TextRun run)
    {
        if (fonts.Covering(text.AsSpan(run.Start..run.End), run.Script, run.Font) is { } font)
        {
            runs.Add(run with { Font = font });
            return;
        }
        // No single font has all of it: look sign by sign, keeping marks with their letters.
        var first = runs.Count;
        for (int place = run.Start, end; place < run.End; place = end)
        {
            end = place + StringInfo.GetNextTextElementLength(text.AsSpan(place..run.End));
            font = fonts.Covering(text.AsSpan(place..end), run.Script, run.Font) ?? run.Font;
            if (runs.Count > first && runs[^1].Font == font) runs[^1] = runs[^1] with { End = end };
            else runs.Add(run with { Start = place, End = end, Font = font });
        }
    }
}

/// <summary>A stretch of text that one font draws in one direction.</summary>
readonly record struct TextRun(int Start, int End, byte Level, Script Script, FontFace Font);
