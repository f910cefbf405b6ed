using System.Text;
using HarfBuzzSharp;

namespace Pemko.Engine.Text;

/// <summary>"é" is one sign, or an "e" with a second sign for its accent, and nobody sees which. Keyboards and copied texts have both.</summary>
public static class Accents
{
    static UnicodeFunctions Signs => UnicodeFunctions.Default;

    /// <summary>The same text with as few signs as it can have, so that what looks the same is the same.</summary>
    public static string Join(string text)
    {
        if (Ascii.IsValid(text)) return text;
        var split = new List<(uint Sign, int Rank)>();
        foreach (var rune in text.EnumerateRunes()) Split((uint)rune.Value, split);

        var joined = new List<uint>();
        int letter = -1, lastRank = 0;
        foreach (var (sign, rank) in split)
        {
            bool isFree = letter == joined.Count - 1 || lastRank != 0 && lastRank < rank;       // nothing stands between the letter and this accent
            if (letter >= 0 && isFree && Signs.TryCompose(joined[letter], sign, out uint both))
            {
                joined[letter] = both;
                continue;
            }
            if (rank == 0) letter = joined.Count;
            joined.Add(sign);
            lastRank = rank;
        }
        return string.Concat(joined.Select(sign => new Rune(sign)));
    }

    /// <summary>Accents of one letter stand in a fixed order, whichever was typed first.</summary>
    static void Split(uint sign, List<(uint Sign, int Rank)> into)
    {
        if (Signs.TryDecompose(sign, out uint first, out uint second))
        {
            Split(first, into);
            if (second != 0) Split(second, into);
            return;
        }
        int rank = (int)Signs.GetCombiningClass(sign), place = into.Count;
        while (rank > 0 && place > 0 && into[place - 1].Rank > rank) place--;
        into.Insert(place, (sign, rank));
    }
}
