using Pemko.Game.Localisation;

namespace Pemko.Game.Home.Languages;

/// <summary>The order in which a family finds its language soonest.</summary>
static class LanguageOrder
{
    /// <summary>First those that are spoken in the family's country, the most common one in front.</summary>
    /// <returns>none when the machine doesn't say where it is</returns>
    public static List<Locale> Suggested(IEnumerable<Locale> languages, string country) =>
        [.. from language in languages
            let region = language.regionData.FirstOrDefault(r => r.regionId.Equals(country, StringComparison.OrdinalIgnoreCase))
            where country != "" && region != null
            orderby region.langaugeOrder
            select language];

    /// <summary>All others by their English names, after the game's present language and English.</summary>
    public static List<Locale> Others(IReadOnlyList<Locale> languages, string country, string current)
    {
        if (country == "") return [.. languages];
        return [.. languages.Except(Suggested(languages, country))
            .OrderByDescending(language => language.languageLocale.Equals(current, StringComparison.OrdinalIgnoreCase))
            .ThenByDescending(language => language.languageLocale == "EN")
            .ThenBy(language => language.languageName, StringComparer.Ordinal)];
    }
}
