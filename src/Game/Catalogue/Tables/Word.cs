namespace Pemko.Game.Catalogue.Tables;

/// <summary>A picture, and the codes of the languages in which it isn't shown, joined with ",".</summary>
public sealed record Word(string img_name, string not_suppotrted_lang);
