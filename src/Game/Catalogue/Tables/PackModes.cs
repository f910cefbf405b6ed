using Pemko.Game.Packs;

namespace Pemko.Game.Catalogue.Tables;

/// <summary>Modes that a pack brings. Those that joined it later have a line of their own.</summary>
sealed record PackModes(string Pack, params int[] Modes)
{
    public static readonly PackModes[] All =
    [
        new("imagebundle2", 22),
        new("imagebundle3", 26),
        new("imagebundle4", 28),
        new("imagebundle5", 25),
        new(AssetBundleManager.modeBundleName, 34, 35, 36, 38),
        new(AssetBundleManager.modeBundleName_2, 39),
        new(AssetBundleManager.modeBundleName_3, 40),
        new(AssetBundleManager.modeBundleName_3, 41),
        new(AssetBundleManager.modeBundleName_2, 42),
        new(AssetBundleManager.modeBundleName_2, 49),
    ];

    /// <summary>The value that remembers that this device has turned them on, so that what a family hides later stays hidden.</summary>
    public string Flag => "IsModeAdded_" + string.Join('_', Modes);

    public bool IsPicturePack => PackNames.CategoryOf(Pack) == AssetCategory.NewModesImages;

    /// <summary>The pack that a mode needs, or none.</summary>
    public static PackModes? Of(int mode) => Array.Find(All, row => row.Modes.Contains(mode));
}
