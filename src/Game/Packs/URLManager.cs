using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Where packs of each kind come from.</summary>
public sealed class URLManager : Singleton<URLManager>
{
    public const string Store = "PlayAsset";

    /// <summary>What the store doesn't have comes from the address in the settings; empty when a release has none.</summary>
    public string getAWSURLByAssetCategory(AssetInfo assetInfo) => IsInStore(assetInfo) ? Store : World.Service<GameSettings>()["packBucket"] is { Length: > 0 } bucket ? $"{bucket}/{assetInfo.Name}" : "";

    static bool IsInStore(AssetInfo assetInfo) => assetInfo.Category is AssetCategory.LanguagePack or AssetCategory.Speech
        or AssetCategory.MoreAppsBundle or AssetCategory.ZBVideo or AssetCategory.NewModesImages or AssetCategory.NewModes or AssetCategory.Worksheets
        or AssetCategory.CharacterConnection;
}
