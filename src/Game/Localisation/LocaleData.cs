namespace Pemko.Game.Localisation;

/// <summary>The file "Locale": all languages in the order of the list.</summary>
public sealed record LocaleData(IReadOnlyList<Locale> LocaleManagerData);
