using Pemko.Engine.Resources.Templates;

namespace Pemko.Engine.Testing;

/// <summary>One part of "A.b(1).c[0]": a name, a call, or an index without a name.</summary>
readonly record struct PathStep(string Name, IReadOnlyList<string>? Arguments)
{
    internal bool IsIndex => Name == "";

    public override string ToString() => IsIndex ? $"[{Arguments![0]}]" : Name;

    internal static List<PathStep> Read(string path)
    {
        var steps = new List<PathStep>();
        foreach (var part in Split(path, '.'))
        {
            int end = part.IndexOfAny(['(', '[']);
            if (end < 0) end = part.Length;
            bool isCall = end < part.Length && part[end] == '(';
            var groups = Groups(part[end..], path);
            steps.Add(new(part[..end], isCall ? Split(groups[0], ',') : null));
            foreach (var index in groups.Skip(isCall ? 1 : 0)) steps.Add(new("", [index]));
        }
        return steps;
    }

    static List<string> Split(string text, char separator)
    {
        try { return Words.Split(text, separator); }
        catch (FormatException error) { throw new StageException($"{text}: {error.Message}"); }
    }

    /// <summary>What stands in each bracket of "(1)[0][2]".</summary>
    static List<string> Groups(string text, string path)
    {
        var groups = new List<string>();
        int depth = 0, start = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] is '(' or '[' && depth++ == 0) start = i + 1;
            if (text[i] is not (')' or ']')) continue;
            if (--depth == 0) groups.Add(text[start..i]);
        }
        return depth == 0 ? groups : throw new StageException($"{path}: a bracket is not closed");
    }
}
