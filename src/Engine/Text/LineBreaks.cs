namespace Pemko.Engine.Text;

/// <summary>Whether a line may begin at a character: never, only where a word is wider than the line, gladly, or always.</summary>
enum LineBreak : byte { Never, IfNeeded, Good, Must }

/// <summary>
/// Finds where lines may begin: after spaces and hyphens, between Chinese characters, at the words of Thai and Japanese, which are
/// written without spaces; never inside a sign that belongs together, before closing or after opening punctuation.
/// </summary>
static class LineBreaks
{
    public static LineBreak[] Find(string text, ReadOnlySpan<bool> signBegins, FontLibrary fonts)
    {
        var breaks = new LineBreak[text.Length + 1];
        var thai = text.AsSpan().ContainsAnyInRange('\u0e01', '\u0e5b') ? fonts.WordsOf("th") : null;
        var japanese = text.AsSpan().ContainsAnyInRange('\u3041', '\u30ff') ? fonts.WordsOf("ja") : null;
        // For children Japanese is written without Chinese characters, but with spaces: then they alone part the words.
        var isParted = japanese != null && text.Contains(' ') && !text.AsSpan().ContainsAnyInRange('\u4e00', '\u9fff');
        for (var i = 1; i < text.Length; i++)
            breaks[i] = text[i - 1] == Characters.LineFeed ? LineBreak.Must
                : !signBegins[i] || !MayPart(text, i) ? LineBreak.Never
                : IsGood(text, i, thai, japanese) && !(isParted && IsKana(text[i - 1]) && IsKana(text[i])) ? LineBreak.Good : LineBreak.IfNeeded;
        breaks[text.Length] = LineBreak.Must;
        return breaks;
    }

    static bool IsKana(char character) => character is >= '\u3041' and <= '\u30ff';

    static bool MayPart(string text, int place) =>
        !Characters.IsBlank(text[place]) && !Characters.Opens(text[place - 1])
        && !(Characters.IsBlank(text[place - 1]) ? Characters.ClosesAfterBlank(text[place]) : Characters.Closes(text[place]));

    static bool IsGood(string text, int place, WordFinder? thai, WordFinder? japanese)
    {
        char before = text[place - 1], after = text[place];
        if (Characters.IsBlank(before)) return true;
        if (Characters.IsThai(before) && Characters.IsThai(after)) return thai?.BeginsWord(text, place) ?? false;
        if (Characters.IsIdeographic(before) || Characters.IsIdeographic(after)) return japanese?.BeginsWord(text, place) ?? true;
        return before is '-' or '–' or '—' && place > 1 && char.IsLetter(text[place - 2]) && char.IsLetter(after);
    }
}
