using System.Globalization;

namespace Pemko.Engine.Controls;

/// <summary>A text with a place to write at, and the letters between that and an anchor marked. A letter with its accents is never cut in two.</summary>
sealed class EditedText
{
    internal string Text { get; private set; } = "";
    internal int Place { get; private set; }
    internal int Anchor { get; private set; }

    internal int MarkedLength => Math.Abs(Place - Anchor);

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

    /// <summary>One letter on; without marking it first goes to that end of the marked letters.</summary>
    internal void Step(bool forward, bool marks)
    {
        if (!marks && MarkedLength > 0) MoveTo(forward ? Math.Max(Place, Anchor) : Math.Min(Place, Anchor), false);
        else MoveTo(Next(forward), marks);
    }

    internal void Write(string typed)
    {
        int start = Math.Min(Place, Anchor);
        Text = Text.Remove(start, MarkedLength).Insert(start, typed);
        MoveTo(start + typed.Length, false);
    }

    internal void Delete(bool forward)
    {
        if (MarkedLength == 0) MoveTo(Next(forward), true);
        Write("");
    }

    /// <summary>Everywhere where one can write.</summary>
    internal IEnumerable<int> Places() => StringInfo.ParseCombiningCharacters(Text).Append(Text.Length);

    int Next(bool forward) => forward
        ? Places().FirstOrDefault(place => place > Place, Text.Length)
        : Places().LastOrDefault(place => place < Place, 0);
}
