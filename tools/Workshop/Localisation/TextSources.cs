using Pemko.Game.Localisation;

namespace Pemko.Workshop.Localisation;

/// <summary>The tables in tools/Workshop/texts, which people keep by hand.</summary>
sealed class TextSources
{
    TextSources()
    {
        Texts = [.. Rows().Values.Select(row => new GameText(row["id"], row["english"], row["where"], row["languages"]))];
        Languages = [.. Table.Read(FileOf("languages.csv")).Select(row => new GameLanguage(row["code"], row["name"], row.Known<LanguageType>(row["direction"]), [.. row["traits"].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(row.Known<LanguageTrait>)], [.. TextsOf(row["code"])]))];
        Regions = [.. Table.Read(FileOf("regions.csv")).Select(row => (row["country"], row["languages"].Split(' ')))];
    }

    public IReadOnlyList<GameText> Texts { get; }

    /// <summary>In the order of the game's list.</summary>
    public IReadOnlyList<GameLanguage> Languages { get; }

    /// <summary>What the families of a country speak, the most common first.</summary>
    public IReadOnlyList<(string Country, string[] Languages)> Regions { get; }

    /// <summary>Width in canvas units, size of the largest letters, and lines of each kind of place.</summary>
    public static IReadOnlyDictionary<string, (float Width, float Size, int Lines)> Places() =>
        Table.ReadBy("place", FileOf("places.csv")).ToDictionary(row => row.Key, row => (row.Value.Number("width"), row.Value.Number("size"), (int)row.Value.Number("lines")));

    public static TextSources Read() => new();

    /// <summary>All columns of texts.csv by id, in its order.</summary>
    public static Dictionary<string, TableRow> Rows() => Table.ReadBy("id", FileOf("texts.csv"));

    /// <summary>Where the texts of a language are kept.</summary>
    public static string TableOf(string code) => FileOf($"languages/{code}.csv");

    IEnumerable<(string, string)> TextsOf(string code)
    {
        var translated = code == "EN" ? [] : Table.ReadBy("id", TableOf(code));
        return from text in Texts where text.IsShownIn(code)
               select (text.Id, code == "EN" || text.IsSame ? text.English : translated.GetValueOrDefault(text.Id)?["text"] ?? "");
    }

    static string FileOf(string name) => Path.Combine(Project.Root, "tools/Workshop/texts", name);
}
