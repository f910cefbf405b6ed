namespace Pemko.Game.Catalogue;

/// <summary>A category, and those that are so far from it that a picture of them doesn't belong.</summary>
public sealed record CategoryDetails(string mainCategory, List<string> nextCategoryList);
