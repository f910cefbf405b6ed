namespace Pemko.Game.Packs;

/// <summary>Which kind of pack a name stands for.</summary>
static class PackNames
{
    /// <summary>The first text that the name contains decides.</summary>
    static readonly (string Part, AssetCategory Category)[] parts =
    [
        ("sound", AssetCategory.LanguagePack),
        ("characterbundle", AssetCategory.CharacterPuzzleImages),
        ("jigsawimages", AssetCategory.JigsawPuzzleImages),
        ("realimagesaudio", AssetCategory.RealPuzzleAudioImages),
        ("realimagesbundleaudio", AssetCategory.RealPuzzleAudioImages),
        ("realimages", AssetCategory.RealPuzzleImages),
        ("worksheet", AssetCategory.Worksheets),
        ("certificates", AssetCategory.Certificates),
        ("speechfounder", AssetCategory.Speech),
        ("moreappsbanner", AssetCategory.MoreAppsBundle),
        ("zbeducation", AssetCategory.ZBVideo),
        ("pemkogarden", AssetCategory.CharacterConnection),
        ("pemkoroomrewamp", AssetCategory.CharacterConnection),
        ("imagebundle", AssetCategory.NewModesImages),
        ("modebundle", AssetCategory.NewModes),
    ];

    public static AssetCategory CategoryOf(string name)
    {
        foreach (var (part, category) in parts)
            if (name.Contains(part, StringComparison.OrdinalIgnoreCase)) return category;
        return AssetCategory.Other;
    }
}
