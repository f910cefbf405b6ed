using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Where packs of each kind come from.</summary>
public sealed class URLManager : Singleton<URLManager>
{
    public const string Store = "PlayAsset", OnDemand = "ODR";

    /// <summary>
    /// The word that names a source: the store, packs on demand, the folder of packs beside the program, or else an address. What the store doesn't have comes from
    /// the address in the settings; empty when a release has none.
    /// </summary>
    public string getAWSURLByAssetCategory(AssetInfo assetInfo) => IsInStore(assetInfo) ? Store : World.Service<GameSettings>()["packBucket"];

    static bool IsInStore(AssetInfo assetInfo) => assetInfo.Category is AssetCategory.LanguagePack or AssetCategory.Speech
        or AssetCategory.MoreAppsBundle or AssetCategory.ZBVideo or AssetCategory.NewModesImages or AssetCategory.NewModes or AssetCategory.Worksheets
        or AssetCategory.CharacterConnection;
}
