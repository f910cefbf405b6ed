using System.Text;

namespace Pemko.Engine.Resources.Templates;

/// <summary>Takes a line apart into words. Spaces within quotes and brackets don't part anything.</summary>
static class Words
{
    /// <summary>The words as they are written, with their quotes. A word that begins with # begins a comment.</summary>
    internal static List<string> Split(ReadOnlySpan<char> line, char separator = ' ')
    {
        var words = new List<string>();
        int at = 0;
        while (true)
        {
            while (at < line.Length && (line[at] == ' ' || line[at] == separator)) at++;
            if (at == line.Length || line[at] == '#' && separator == ' ') return words;
            int end = EndOfWord(line, at, separator);
            words.Add(line[at..end].TrimEnd(' ').ToString());
            at = end;
        }
    }

    /// <summary>What a quoted word says; others stand for themselves.</summary>
    internal static string Unquote(string word)
    {
        if (!word.StartsWith('"')) return word;
        if (word.Length < 2 || EndOfQuote(word, 0) != word.Length) throw new FormatException($"{word} goes on behind its quote");
        var text = new StringBuilder(word.Length);
        for (int i = 1; i < word.Length - 1; i++)
            text.Append(word[i] == '\\' ? Escaped(word[++i]) : word[i]);
        return text.ToString();
    }

    static int EndOfWord(ReadOnlySpan<char> line, int at, char separator)
    {
        int depth = 0;
        for (; at < line.Length; at++)
        {
            if (line[at] == '"') at = EndOfQuote(line, at) - 1;
            else if (line[at] is '[' or '(') depth++;
            else if (line[at] is ']' or ')') depth--;
            else if (line[at] == separator && depth <= 0) break;
        }
        if (depth > 0) throw new FormatException("a bracket is not closed");
        return at;
    }

    static int EndOfQuote(ReadOnlySpan<char> line, int at)
    {
        for (int i = at + 1; i < line.Length; i++)
        {
            if (line[i] == '\\') i++;
            else if (line[i] == '"') return i + 1;
        }
        throw new FormatException("a quote is not closed");
    }

    static char Escaped(char letter) => letter switch
    {
        'n' => '\n',
        '"' or '\\' => letter,
        _ => throw new FormatException($"\\{letter} means nothing; there are \\\" \\\\ and \\n"),
    };
}
