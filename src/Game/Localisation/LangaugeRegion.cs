namespace Pemko.Game.Localisation;

/// <summary>A country in whose lists a language stands among the first.</summary>
public sealed record LangaugeRegion(string regionId, int langaugeOrder);
