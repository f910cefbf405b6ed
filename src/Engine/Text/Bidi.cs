namespace Pemko.Engine.Text;

/// <summary>
/// Finds the direction of every character of a text in natural order: even levels run to the right, odd ones to the left, each
/// higher one inside the lower. Follows Unicode's annex 9 without its codes for forced embedding, which the game's texts don't use.
/// </summary>
static class Bidi
{
    /// <summary>
    /// As the first letter runs. In a language that itself runs to the left a sentence does so too, though it begins with a Latin name.
    /// </summary>
    public static bool IsRightToLeft(ReadOnlySpan<char> text, bool inRightToLeft = false)
    {
        if (inRightToLeft) return HoldsRightToLeft(text);
        foreach (var rune in text.EnumerateRunes())
            if (BidiClasses.Of(rune.Value) is var kind and (BidiClass.Left or BidiClass.Right or BidiClass.ArabicLetter)) return kind != BidiClass.Left;
        return false;
    }

    /// <summary>Fills in the level of each character; each paragraph is ordered by itself.</summary>
    public static void FindLevels(ReadOnlySpan<char> text, bool rightToLeft, Span<byte> levels)
    {
        levels.Clear();
        if (!rightToLeft && !HoldsRightToLeft(text)) return;
        for (var start = 0; start < text.Length;)
        {
            var length = text[start..].IndexOf(Characters.LineFeed);
            if (length < 0) length = text.Length - start;
            new Paragraph(text.Slice(start, length), rightToLeft).FindLevels(levels.Slice(start, length));
            start += length;
            if (start < text.Length) levels[start++] = rightToLeft ? (byte)1 : (byte)0;
        }
    }

    static bool HoldsRightToLeft(ReadOnlySpan<char> text) => text.ContainsAnyInRange('\u0590', '\u08ff') || text.ContainsAnyInRange('\ud802', '\ud803')
        || text.ContainsAnyInRange('\ufb1d', '\ufeff') || text.Contains('\u200f');

    readonly ref struct Paragraph
    {
        readonly ReadOnlySpan<char> text;
        readonly BidiClass[] kinds;
        readonly BidiClass main;

        public Paragraph(ReadOnlySpan<char> text, bool rightToLeft)
        {
            this.text = text;
            main = rightToLeft ? BidiClass.Right : BidiClass.Left;
            kinds = new BidiClass[text.Length];
            var place = 0;
            foreach (var rune in text.EnumerateRunes())
            {
                kinds[place] = BidiClasses.Of(rune.Value);
                if (rune.Utf16SequenceLength == 2) kinds[place + 1] = BidiClass.Mark;
                place += rune.Utf16SequenceLength;
            }
        }

        public void FindLevels(Span<byte> levels)
        {
            ResolveLetters();
            ResolveNumbers();
            ResolveBrackets();
            ResolveNeutrals();
            var level = main == BidiClass.Right ? 1 : 0;
            for (var i = 0; i < kinds.Length; i++) levels[i] = (byte)(kinds[i] switch
            {
                BidiClass.Right => 1,
                BidiClass.Left => level * 2,
                _ => 2,
            });
        }

        // Marks go with their letter; numbers after an Arabic letter are Arabic ones.
        void ResolveLetters()
        {
            var before = main;
            var strong = main;
            foreach (ref var kind in kinds.AsSpan())
            {
                if (kind == BidiClass.Mark) kind = before;
                before = kind;
                if (IsStrong(kind)) strong = kind;
                if (kind == BidiClass.EuropeanNumber && strong == BidiClass.ArabicLetter) kind = BidiClass.ArabicNumber;
            }
        }

        // Signs, points and units belong to the number beside them; numbers within Latin text are part of it.
        void ResolveNumbers()
        {
            for (var i = 1; i + 1 < kinds.Length; i++)
                if (kinds[i - 1] == kinds[i + 1] && (kinds[i] == BidiClass.Separator && IsNumber(kinds[i - 1])
                    || kinds[i] == BidiClass.Sign && kinds[i - 1] == BidiClass.EuropeanNumber)) kinds[i] = kinds[i - 1];
            for (var i = 1; i < kinds.Length; i++)
                if (kinds[i] == BidiClass.Terminator && kinds[i - 1] == BidiClass.EuropeanNumber) kinds[i] = BidiClass.EuropeanNumber;
            for (var i = kinds.Length - 2; i >= 0; i--)
                if (kinds[i] == BidiClass.Terminator && kinds[i + 1] == BidiClass.EuropeanNumber) kinds[i] = BidiClass.EuropeanNumber;
            var strong = main;
            foreach (ref var kind in kinds.AsSpan())
            {
                if (kind == BidiClass.ArabicLetter) kind = BidiClass.Right;
                if (IsStrong(kind)) strong = kind;
                if (kind == BidiClass.EuropeanNumber && strong == BidiClass.Left) kind = BidiClass.Left;
                else if (kind is BidiClass.Sign or BidiClass.Terminator or BidiClass.Separator) kind = BidiClass.Neutral;
            }
        }

        // Both brackets of a pair take the direction of what they hold, so that one never looks away from the other.
        void ResolveBrackets()
        {
            foreach (var (opening, closing) in FindPairs())
                if (DirectionOfPair(opening, closing) is { } direction) kinds[opening] = kinds[closing] = direction;
        }

        List<(int Opening, int Closing)> FindPairs()
        {
            List<(int, int)> pairs = [];
            List<(int Place, char Closing)> open = [];
            for (var i = 0; i < text.Length; i++)
            {
                if (kinds[i] != BidiClass.Neutral) continue;
                if (ClosingOf(text[i]) is var closing and not '\0') open.Add((i, closing));
                var character = text[i];
                var match = open.FindLastIndex(bracket => bracket.Closing == character);
                if (match < 0) continue;
                pairs.Add((open[match].Place, i));
                open.RemoveRange(match, open.Count - match);
            }
            pairs.Sort();
            return pairs;
        }

        static char ClosingOf(char bracket) => bracket switch
        {
            '(' => ')', '[' => ']', '{' => '}', '（' => '）', '「' => '」', '『' => '』', '【' => '】', '《' => '》', '〈' => '〉', _ => '\0',
        };

        BidiClass? DirectionOfPair(int opening, int closing)
        {
            BidiClass? other = null;
            for (var i = opening + 1; i < closing; i++)
            {
                if (kinds[i] == BidiClass.Neutral) continue;
                if (DirectionOf(kinds[i]) == main) return main;
                other = DirectionOf(kinds[i]);
            }
            return other == null || DirectionBefore(opening) == other ? other : main;
        }

        BidiClass DirectionBefore(int place)
        {
            while (--place >= 0)
                if (kinds[place] != BidiClass.Neutral) return DirectionOf(kinds[place]);
            return main;
        }

        // Spaces and punctuation between two stretches of one direction run with them, all others with the paragraph.
        void ResolveNeutrals()
        {
            for (var start = 0; start < kinds.Length; start++)
            {
                if (kinds[start] != BidiClass.Neutral) continue;
                var end = start;
                while (end < kinds.Length && kinds[end] == BidiClass.Neutral) end++;
                var before = DirectionBefore(start);
                var after = end < kinds.Length ? DirectionOf(kinds[end]) : main;
                kinds.AsSpan(start..end).Fill(before == after ? before : main);
                start = end;
            }
        }

        static bool IsStrong(BidiClass kind) => kind is BidiClass.Left or BidiClass.Right or BidiClass.ArabicLetter;

        static bool IsNumber(BidiClass kind) => kind is BidiClass.EuropeanNumber or BidiClass.ArabicNumber;

        static BidiClass DirectionOf(BidiClass kind) => kind == BidiClass.Left ? BidiClass.Left : BidiClass.Right;
    }
}
