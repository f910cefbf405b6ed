namespace Pemko.Game.ModeHost;

/// <summary>A colour that children learn, by its name in the catalogue.</summary>
/// <param name="colorCode">The colour of buckets.</param>
/// <param name="colorcode_mode15">The colour beside its name.</param>
public sealed record ColorCode(string colorName, Color colorCode, Color colorcode_mode15);
