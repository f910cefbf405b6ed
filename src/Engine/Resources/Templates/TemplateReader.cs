namespace Pemko.Engine.Resources.Templates;

/// <summary>
/// Reads the text of a template: one object a line, two spaces of indentation a level, "+" before a component, deeper lines without it continue
/// the component.
/// </summary>
sealed class TemplateReader(string file, Action<Place, string> fault)
{
    readonly Scope scope = new(file);
    readonly List<ObjectNode> open = [];        // the object of each level above the present line
    ComponentNode? component;
    int componentIndent;

    internal ObjectNode? Read(string text)
    {
        int number = 0;
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            var place = new Place(scope, ++number);
            try { Read(line.TrimEnd(), place); }
            catch (FormatException error) { fault(place, error.Message); }
        }
        if (scope.Top == null) fault(new(scope, 1), "there is no object in this template");
        return scope.Top;
    }

    void Read(ReadOnlySpan<char> line, Place place)
    {
        int indent = line.IndexOfAnyExcept(' ');
        if (indent < 0 || line[indent] == '#') return;
        if (line[indent] == '\t') throw new FormatException("indent with spaces, not with tabs");
        var words = Words.Split(line);
        if (component != null && indent > componentIndent && words[0] != "+")
        {
            AddSettings(component.Settings, words, 0, place);
            return;
        }
        component = null;
        if (words[0].StartsWith('+') && words[0].Length > 1) throw new FormatException("there must be a space after the +");
        if (indent % 2 != 0) throw new FormatException("indent by two spaces a level");
        if (words[0] == "+") ReadComponent(words, indent, place);
        else ReadObject(words, indent / 2, place);
    }

    void ReadComponent(List<string> words, int indent, Place place)
    {
        if (words.Count < 2) throw new FormatException("a + wants the name of a component");
        component = new(words[1], place);
        componentIndent = indent;
        if (indent < 2 || indent / 2 > open.Count) throw new FormatException("a component stands two spaces deeper than its object");
        open[indent / 2 - 1].Components.Add(component);
        AddSettings(component.Settings, words, 2, place);
    }

    void ReadObject(List<string> words, int level, Place place)
    {
        bool nests = words.Count > 1 && words[1] == ":";
        if (nests && words.Count < 3) throw new FormatException("a : wants the name of a template");
        var node = new ObjectNode(Words.Unquote(words[0]), nests ? Words.Unquote(words[2]) : null, place);
        if (level > open.Count) fault(place, "too deep: a child stands two spaces deeper than its parent");
        else open.RemoveRange(level, open.Count - level);
        if (open.Count > 0) open[^1].Children.Add(node);
        else if (scope.Top == null) (scope.Top, scope.TopName) = (node, node.Name);
        else fault(place, $"\"{node.Name}\" stands beside \"{scope.Top.Name}\"; a template has one top object");
        open.Add(node);
        AddSettings(node.Settings, words, nests ? 3 : 1, place);
    }

    void AddSettings(List<Setting> settings, List<string> words, int first, Place place)
    {
        foreach (var word in words.Skip(first))
        {
            int equals = word.StartsWith('"') ? -1 : word.IndexOf('=');
            if (equals == 0 || word[0] is '"' or '[') fault(place, $"{word} belongs to nothing; write name=value, with quotes around a value that has spaces");
            else settings.Add(equals < 0 ? new(word, null, place) : new(word[..equals], word[(equals + 1)..], place));
        }
    }
}
