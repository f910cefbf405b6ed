using System.Text.Json;

namespace Pemko.Engine.Text;

/// <summary>
/// Finds where words begin in a language written without spaces. The model holds a score for each group of one to three characters
/// around a place; where the sum is positive, a word begins. It guesses: names and words that it would tear are told to it.
/// </summary>
sealed class WordFinder
{
    // The model's names for the groups, with where each begins, counted from the place, and its length.
    static readonly (string Name, int From, int Length)[] Groups =
    [
        ("UW1", -3, 1), ("UW2", -2, 1), ("UW3", -1, 1), ("UW4", 0, 1), ("UW5", 1, 1), ("UW6", 2, 1),
        ("BW1", -2, 2), ("BW2", -1, 2), ("BW3", 0, 2),
        ("TW1", -3, 3), ("TW2", -2, 3), ("TW3", -1, 3), ("TW4", 0, 3),
    ];

    readonly Dictionary<ulong, int> scores = [];
    readonly List<string> whole;
    readonly int sum;

    public WordFinder(ReadOnlySpan<byte> json, List<string> whole)
    {
        this.whole = whole;
        var reader = new Utf8JsonReader(json);
        using var model = JsonDocument.ParseValue(ref reader);
        for (var group = 0; group < Groups.Length; group++)
            foreach (var score in model.RootElement.GetProperty(Groups[group].Name).EnumerateObject())
                sum += scores[Key(group, score.Name)] = score.Value.GetInt32();
    }

    public bool BeginsWord(ReadOnlySpan<char> text, int place)
    {
        var score = 0;
        for (var group = 0; group < Groups.Length; group++)
        {
            var (_, from, length) = Groups[group];
            from += place;
            if (from >= 0 && from + length <= text.Length) score += scores.GetValueOrDefault(Key(group, text.Slice(from, length)));
        }
        return score * 2 > sum && !IsInsideWhole(text, place);
    }

    bool IsInsideWhole(ReadOnlySpan<char> text, int place)
    {
        foreach (var word in whole)
            if (text[Math.Max(0, place - word.Length + 1)..Math.Min(text.Length, place + word.Length - 1)].IndexOf(word) >= 0) return true;
        return false;
    }

    static ulong Key(int group, ReadOnlySpan<char> characters)
    {
        var key = (ulong)group + 1;
        foreach (var character in characters) key = key << 16 | character;
        return key;
    }
}
