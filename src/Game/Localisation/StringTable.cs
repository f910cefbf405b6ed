using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Localisation;

/// <summary>All texts of one language by their ids. Of two texts with one id the first counts.</summary>
public sealed class StringTable
{
    readonly List<(string Id, string Text)> entries = [];
    readonly Dictionary<string, string> byId = [];

    StringTable(XContainer file)
    {
        foreach (var entry in file.Descendants("string"))
            if (entry.Attribute("name")?.Value is { } id && byId.TryAdd(id, entry.Value)) entries.Add((id, entry.Value));
    }

    /// <summary>None, and a line in the log, when the language has no table or a damaged one.</summary>
    public static StringTable? Load(string code) => XMLParser.BuiltIn($"Locales/strings-{code.ToUpperInvariant()}") is { } file ? new(file) : null;

    /// <summary>Empty when there is none.</summary>
    public string TextOf(string id) => byId.GetValueOrDefault(id, "");

    /// <summary>The first id with this very text, or an empty one.</summary>
    public string IdOf(string text) => text == "" ? "" : entries.Find(entry => entry.Text == text).Id ?? "";
}
