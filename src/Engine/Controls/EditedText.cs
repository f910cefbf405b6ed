using System.Globalization;

namespace Pemko.Engine.Controls;

/// <summary>A text with a place to write at, and the letters between that and an anchor marked. A letter with its accents is never cut in two.</summary>
sealed class EditedText
{
    internal string Text { get; private set; } = "";
    internal int Place { get; private set; }
    internal int Anchor { get; private set; }

    internal int MarkedLength => Math.Abs(Place - Anchor);
    internal string Marked => Text.Substring(Math.Min(Place, Anchor), MarkedLength);

    internal void Set(string text)
    {
        Text = text;
        Place = Anchor = text.Length;
    }

    internal void MoveTo(int place, bool marks)
    {
        Place = place;
        if (!marks) Anchor = place;
    }

    internal void MarkAll() => (Anchor, Place) = (0, Text.Length);

    internal void MarkWord()
    {
        MoveTo(Places().LastOrDefault(place => place <= Place && !IsInWord(place - 1)), false);
        MoveTo(Places().FirstOrDefault(place => place > Anchor && !IsInWord(place), Text.Length), true);
    }

    /// <summary>One letter or word on; without marking it first goes to that end of the marked letters.</summary>
    internal void Step(bool forward, bool marks, bool words = false)
    {
        if (!marks && MarkedLength > 0) MoveTo(forward ? Math.Max(Place, Anchor) : Math.Min(Place, Anchor), false);
        else MoveTo(Next(forward, words), marks);
    }

    /// <summary>In place of the marked letters. What would make the text too long is left out.</summary>
    internal void Write(string typed, int longest = int.MaxValue)
    {
        int start = Math.Min(Place, Anchor), room = Math.Max(0, longest - Text.Length + MarkedLength);
        if (typed.Length > room) typed = typed[..StringInfo.ParseCombiningCharacters(typed).Last(place => place <= room)];
        Text = Text.Remove(start, MarkedLength).Insert(start, typed);
        MoveTo(start + typed.Length, false);
    }

    internal void Delete(bool forward, bool words = false)
    {
        if (MarkedLength == 0) MoveTo(Next(forward, words), true);
        Write("");
    }

    /// <summary>Everywhere where one can write.</summary>
    internal IEnumerable<int> Places() => StringInfo.ParseCombiningCharacters(Text).Append(Text.Length);

    int Next(bool forward, bool words) => forward
        ? Places().FirstOrDefault(place => place > Place && (!words || BeginsWord(place)), Text.Length)
        : Places().LastOrDefault(place => place < Place && (!words || BeginsWord(place)), 0);

    bool BeginsWord(int place) => IsInWord(place) && !IsInWord(place - 1);

    bool IsInWord(int place) => place >= 0 && place < Text.Length && !char.IsWhiteSpace(Text[place]) && !char.IsPunctuation(Text[place]);
}
