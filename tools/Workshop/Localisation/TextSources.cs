using System.Globalization;

namespace Pemko.Workshop.Localisation;

/// <summary>The tables in tools/Workshop/texts, which people keep by hand.</summary>
sealed class TextSources
{
    TextSources()
    {
        Texts = [.. Table.Read(FileOf("texts.csv")).Select(row => new GameText(row["id"], row["english"], row["where"], row["languages"]))];
        Languages = [.. Table.Read(FileOf("languages.csv")).Select(row => new GameLanguage(row["code"], row["name"], row["direction"], row["traits"].Split(' ', StringSplitOptions.RemoveEmptyEntries), [.. TextsOf(row["code"])]))];
        Regions = [.. Table.Read(FileOf("regions.csv")).Select(row => (row["country"], row["languages"].Split(' ')))];
    }

    public IReadOnlyList<GameText> Texts { get; }

    /// <summary>In the order of the game's list.</summary>
    public IReadOnlyList<GameLanguage> Languages { get; }

    /// <summary>What the families of a country speak, the most common first.</summary>
    public IReadOnlyList<(string Country, string[] Languages)> Regions { get; }

    /// <summary>Width in canvas units, size of the largest letters, and lines of each kind of place.</summary>
    public static IReadOnlyDictionary<string, (float Width, float Size, int Lines)> Places() =>
        Table.Read(FileOf("places.csv")).ToDictionary(row => row["place"], row => (float.Parse(row["width"], CultureInfo.InvariantCulture), float.Parse(row["size"], CultureInfo.InvariantCulture), int.Parse(row["lines"], CultureInfo.InvariantCulture)));

    public static TextSources Read() => new();

    /// <summary>All columns of texts.csv by id, in its order.</summary>
    public static Dictionary<string, Dictionary<string, string>> Rows() => Table.Read(FileOf("texts.csv")).ToDictionary(row => row["id"]);

    /// <summary>Where the texts of a language are kept.</summary>
    public static string TableOf(string code) => FileOf($"languages/{code}.csv");

    IEnumerable<(string, string)> TextsOf(string code)
    {
        var translated = code == "EN" ? [] : Table.Read(TableOf(code)).ToDictionary(row => row["id"], row => row["text"]);
        return from text in Texts where text.IsShownIn(code)
               select (text.Id, code == "EN" || text.IsSame ? text.English : translated.GetValueOrDefault(text.Id, ""));
    }

    static string FileOf(string name) => Path.Combine(Project.Root, "tools/Workshop/texts", name);
}
