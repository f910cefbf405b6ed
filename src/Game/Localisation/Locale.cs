namespace Pemko.Game.Localisation;

/// <summary>A language as the lists show it.</summary>
/// <param name="languageName">In English.</param>
/// <param name="languageTitle">As its own speakers call it.</param>
/// <param name="languageLocale">Its code: "EN", "FIL", "ZHsi".</param>
/// <param name="isAvailable">Nearly all its texts are there, and its voices; no other language is offered.</param>
public sealed record Locale(string languageName, string languageTitle, string languageLocale, LanguageType languageType, bool isAvailable, int langaugeSequence, IReadOnlyList<LangaugeRegion> regionData)
{
    /// <summary>The font made for its script; empty when texts keep their own.</summary>
    public string LanguageFont { get; init; } = "";

    public IReadOnlyList<LanguageTrait> Traits { get; init; } = [];

    public bool Has(LanguageTrait trait) => Traits.Contains(trait);
}
