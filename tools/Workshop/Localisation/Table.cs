using System.Text;

namespace Pemko.Workshop.Localisation;

/// <summary>Reads and writes the tables that people keep in a spreadsheet: commas between the fields, quotes around those that hold one, names in the first row.</summary>
static class Table
{
    static readonly UTF8Encoding strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <param name="separators">What may stand between the fields; the first of these signs in the file does.</param>
    public static List<TableRow> Read(string file, string separators = ",")
    {
        var text = TextOf(file);
        var rows = Rows(text, text.FirstOrDefault(separators.Contains)).ToList();
        if (rows.Count == 0) throw new FormatException($"{file} is empty");
        if (text.Count(letter => letter == '"') % 2 != 0) throw new FormatException($"{file}, row {rows.Count}: a quote there opens and never closes");
        if (rows is [[var all], ..] && all.AsSpan().ContainsAny(';', '\t')) throw new FormatException($"{file} has {(all.Contains(';') ? "semicolons" : "tabs")} between its columns: save it with commas");
        return [.. rows.Skip(1).Select((row, i) => new TableRow($"{file}, row {i + 2}", rows[0], row))];
    }

    /// <summary>The rows by a column in which nothing may stand twice, in their order.</summary>
    public static Dictionary<string, TableRow> ReadBy(string column, string file)
    {
        var rows = new Dictionary<string, TableRow>();
        foreach (var row in Read(file))
            if (!rows.TryAdd(row[column], row)) throw row.Error($"\"{row[column]}\" stands there twice");
        return rows;
    }

    static string TextOf(string file)
    {
        try { return File.ReadAllText(file, strict); }
        catch (DecoderFallbackException) { throw new FormatException($"{file} isn't saved as UTF-8, so letters such as \"ü\" would be lost: in the spreadsheet choose \"CSV UTF-8\""); }
    }

    /// <summary>On a full disk the table stays as it was.</summary>
    public static void Write(string file, IEnumerable<string[]> rows)
    {
        var unfinished = file + ".new";
        File.WriteAllText(unfinished, string.Concat(rows.Select(row => string.Join(',', row.Select(Quoted)) + '\n')));
        File.Move(unfinished, file, overwrite: true);
    }

    static string Quoted(string field) => field.AsSpan().ContainsAny(",\"\r\n") ? $"\"{field.Replace("\"", "\"\"")}\"" : field;

    static IEnumerable<List<string>> Rows(string text, char separator)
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
            else if (quoted || text[i] != separator && text[i] is not ('\n' or '\r')) field.Append(text[i]);
            else if (text[i] != '\r')
            {
                row.Add(field.ToString());
                field.Clear();
                if (text[i] == separator) continue;
                yield return row;
                row = [];
            }
        }
        if (field.Length > 0 || row.Count > 0) yield return [.. row, field.ToString()];
    }
}
