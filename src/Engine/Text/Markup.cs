using System.Text;
using Pemko.Engine.Drawing;

namespace Pemko.Engine.Text;

/// <summary>Takes the colour tags out of a text: what is left to show, and which stretch has which colour.</summary>
readonly record struct Markup(string Text, List<Markup.Stretch> Colors)
{
    const string Opening = "<color=", Closing = "</color>";

    public readonly record struct Stretch(int Start, int End, Color Color);

    public static Markup Parse(string text)
    {
        if (!text.Contains(Opening, StringComparison.OrdinalIgnoreCase)) return new(text, []);
        var plain = new StringBuilder(text.Length);
        List<Stretch> colors = [];
        Stack<(int Start, Color Color)> open = [];
        for (var i = 0; i < text.Length;)
        {
            var rest = text.AsSpan(i);
            if (rest.StartsWith(Opening, StringComparison.OrdinalIgnoreCase) && rest.IndexOf('>') is var end and > 0
                && Color.TryParse(rest[Opening.Length..end].Trim('"'), out var color))
            {
                open.Push((plain.Length, color));
                i += end + 1;
            }
            else if (open.Count > 0 && rest.StartsWith(Closing, StringComparison.OrdinalIgnoreCase))
            {
                Close();
                i += Closing.Length;
            }
            else plain.Append(text[i++]);
        }
        while (open.Count > 0) Close();
        return new(plain.ToString(), colors);

        void Close()
        {
            var (start, color) = open.Pop();
            colors.Add(new(start, plain.Length, color));
        }
    }

    /// <summary>The colour of the character at that place, or none. Inner tags are closed first and so come first.</summary>
    public Color? ColorAt(int place)
    {
        foreach (var stretch in Colors)
            if (place >= stretch.Start && place < stretch.End) return stretch.Color;
        return null;
    }
}
