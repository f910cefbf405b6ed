using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Localisation;

public sealed partial class LocaleManager
{
    Dictionary<string, string>? voicePacks;

    /// <summary>The pack with the spoken clips of a language; the English one where there is none.</summary>
    public string GetAssetBundleNameFromCountryCode(string code) => (voicePacks ??= ReadVoicePacks()).GetValueOrDefault(code, "sound_en");

    /// <summary>The same pack's name in older versions, or "NA".</summary>
    public string GetAssetBundleNameFromCountryCodeHelper_OLDNames(string code) => OldPackNames.Of(code);

    /// <summary>The language of a pack by its name in older versions, or "NA".</summary>
    public static string GetLocaleNameFromAssetBundle_OLD(string pack) => OldPackNames.CodeOf(pack);

    static Dictionary<string, string> ReadVoicePacks()
    {
        var packs = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var language in XMLParser.BuiltIn("DataFiles/LanguagesBundleNames")?.Descendants("Language") ?? [])
            packs.TryAdd((string?)language.Attribute("LangCode") ?? "", (string?)language.Attribute("LangBundleName") ?? "");
        return packs;
    }
}
