using System.Text;

namespace Pemko.Workshop.Localisation;

/// <summary>Reads and writes the tables that people keep in a spreadsheet: commas between the fields, quotes around those that hold one, names in the first row.</summary>
static class Table
{
    public static List<Dictionary<string, string>> Read(string file)
    {
        var rows = Rows(File.ReadAllText(file)).ToList();
        return [.. rows.Skip(1).Select((row, i) => row.Count == rows[0].Count ? rows[0].Zip(row).ToDictionary(pair => pair.First, pair => pair.Second)
            : throw new InvalidDataException($"{Path.GetRelativePath(Project.Root, file)}: row {i + 2} has {row.Count} fields instead of {rows[0].Count}: {string.Join(",", row)}"))];
    }

    public static void Write(string file, IEnumerable<string[]> rows) =>
        File.WriteAllText(file, string.Concat(rows.Select(row => string.Join(',', row.Select(Quoted)) + '\n')));

    static string Quoted(string field) => field.AsSpan().ContainsAny(",\"\r\n") ? $"\"{field.Replace("\"", "\"\"")}\"" : field;

    static IEnumerable<List<string>> Rows(string text)
    {
        List<string> row = [];
        var field = new StringBuilder();
        var quoted = false;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '"')
            {
                if (quoted && i + 1 < text.Length && text[i + 1] == '"') field.Append(text[i++]);
                else quoted = !quoted;
            }
            else if (quoted || text[i] is not (',' or '\n' or '\r')) field.Append(text[i]);
            else if (text[i] != '\r')
            {
                row.Add(field.ToString());
                field.Clear();
                if (text[i] == ',') continue;
                yield return row;
                row = [];
            }
        }
        if (field.Length > 0 || row.Count > 0) yield return [.. row, field.ToString()];
    }
}
