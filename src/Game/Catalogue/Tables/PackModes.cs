using Pemko.Game.Packs;

namespace Pemko.Game.Catalogue.Tables;

/// <summary>Modes that a pack brings.</summary>
/// <param name="Flag">Remembers that this device has turned them on, so that what a family hides later stays hidden. Picture packs arrive only once.</param>
/// <param name="Asset">What the pack must hold for them; former versions of it may lack it.</param>
sealed record PackModes(string Pack, string Flag, string Asset, params int[] Modes)
{
    public static readonly PackModes[] All =
    [
        new("imagebundle2", "", "", 22),
        new("imagebundle3", "", "", 26),
        new("imagebundle4", "", "", 28),
        new("imagebundle5", "", "", 25),
        new(AssetBundleManager.modeBundleName, "IsModeAdded_34_35_36_38", "", 34, 35, 36, 38),
        new(AssetBundleManager.modeBundleName_2, "IsModeAdded_39", "", 39),
        new(AssetBundleManager.modeBundleName_3, "IsModeAdded_40", "", 40),
        new(AssetBundleManager.modeBundleName_3, "IsModeAdded_41", "MainContent_41", 41),
        new(AssetBundleManager.modeBundleName_2, "IsModeAdded_42", "MainContent_42", 42),
        new(AssetBundleManager.modeBundleName_2, "IsModeAdded_49", "MainContent_49", 49),
    ];

    public bool IsPicturePack => Flag == "";

    /// <summary>The pack that a mode needs, or none.</summary>
    public static PackModes? Of(int mode) => Array.Find(All, row => row.Modes.Contains(mode));
}
