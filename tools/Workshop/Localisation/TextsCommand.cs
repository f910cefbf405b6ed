using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pemko.Workshop.Localisation;

/// <summary>Builds the game's string tables and its list of languages from the tables that people keep.</summary>
static class TextsCommand
{
    internal const string Help = "  texts              builds the string tables and the list of languages from tools/Workshop/texts";

    const string Source = "tools/Workshop/texts";

    internal static int Run()
    {
        var sources = TextSources.Read();
        var files = Build(sources).ToList();
        foreach (var (name, content) in files) File.WriteAllBytes(Path.Combine(Project.Resources, name), content);
        foreach (var table in Directory.GetFiles(Path.Combine(Project.Resources, "Locales"), "strings-*.xml").Where(table => !files.Exists(file => Path.GetFileName(file.Name) == Path.GetFileName(table))))
            if (File.ReadAllText(table).Contains($"Built from {Source}:")) File.Delete(table);      // its language was taken out
        foreach (var language in sources.Languages)
        {
            if (language.Missing.Any()) Console.WriteLine($"{language.Name} {(language.IsOffered ? "shows in English" : "is not offered; it lacks")}: {string.Join(", ", language.Missing)}");
            if (!language.HasVoices) Console.WriteLine($"{language.Name} is not offered; it has no voices yet");
        }
        Console.WriteLine($"{sources.Texts.Count} texts in {sources.Languages.Count(language => language.IsOffered)} languages");
        return 0;
    }

    /// <summary>The files by their names among the game's resources.</summary>
    internal static IEnumerable<(string Name, byte[] Content)> Build(TextSources sources)
    {
        foreach (var language in sources.Languages) yield return ($"Locales/strings-{language.Code.ToUpperInvariant()}.xml", Strings(sources, language));
        yield return ("Locale.json", LanguageList(sources));
        yield return ("DataFiles/LanguagesBundleNames.xml", VoicePacks(sources));
    }

    static byte[] Strings(TextSources sources, GameLanguage language) => XmlFile.Make("resources", Source, xml =>
    {
        foreach (var (id, translated) in language.Texts)
        {
            var text = translated != "" ? translated : sources.Texts.First(text => text.Id == id).English;
            if (text == "") continue;
            xml.WriteStartElement("string");
            xml.WriteAttributeString("name", id);
            xml.WriteString(text);
            xml.WriteEndElement();
        }
    });

    static byte[] VoicePacks(TextSources sources) => XmlFile.Make("LanguagesBundleNames", "tools/Workshop/texts/languages.csv", xml =>
    {
        foreach (var language in sources.Languages)
        {
            xml.WriteStartElement("Language");
            xml.WriteAttributeString("LangName", language.Name);
            xml.WriteAttributeString("LangCode", language.Code);
            xml.WriteAttributeString("LangBundleName", language.VoicePack);
            xml.WriteEndElement();
        }
    });

    static byte[] LanguageList(TextSources sources)
    {
        var list = sources.Languages.Select((language, i) => new
        {
            languageName = language.Name,
            languageTitle = language.Texts.First(text => text.Id == "txt_TitleLanguage").Text,
            languageLocale = language.Code,
            languageType = language.Direction,
            isAvailable = language.IsOffered,
            langaugeSequence = i + 1,
            traits = language.Traits,
            regionData = from region in sources.Regions
                         let place = Array.IndexOf(region.Languages, language.Code)
                         where place >= 0
                         select new { regionId = region.Country, langaugeOrder = place + 1 },
        });
        var options = new JsonSerializerOptions { WriteIndented = true, Converters = { new JsonStringEnumConverter() }, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
        return [.. JsonSerializer.SerializeToUtf8Bytes(new { LocaleManagerData = list }, options), (byte)'\n'];
    }
}
