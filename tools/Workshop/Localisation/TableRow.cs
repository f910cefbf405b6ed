namespace Pemko.Workshop.Localisation;

/// <summary>A row of a table, by the names of its columns.</summary>
sealed class TableRow
{
    readonly string place;
    readonly Dictionary<string, string> fields = [];

    /// <param name="place">File and row, for whoever looks for a mistake there.</param>
    public TableRow(string place, List<string> columns, List<string> row)
    {
        this.place = place;
        if (row.Count != columns.Count) throw Error($"{row.Count} fields instead of {columns.Count}: {string.Join(",", row)}");
        foreach (var (column, field) in columns.Zip(row))
            if (!fields.TryAdd(column, field) && column != "") throw Error($"there are two columns \"{column}\"");
    }

    public string this[string column] => fields.GetValueOrDefault(column) ?? throw Error($"there is no column \"{column}\"");

    public float Number(string column) => float.TryParse(this[column], out float number) ? number : throw Error($"\"{this[column]}\" is no number");

    /// <summary>One of the names that the game knows.</summary>
    public T Known<T>(string name) where T : struct, Enum =>
        Enum.GetNames<T>().Contains(name) ? Enum.Parse<T>(name) : throw Error($"\"{name}\" is none of {string.Join(", ", Enum.GetNames<T>())}");

    public FormatException Error(string cause) => new($"{place}: {cause}");
}
