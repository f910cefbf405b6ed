using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Where packs of each kind come from.</summary>
public sealed class URLManager : Singleton<URLManager>
{
    public const string Store = "PlayAsset";

    /// <summary>Empty for kinds that the store doesn't have.</summary>
    public string getAWSURLByAssetCategory(AssetInfo assetInfo) => assetInfo.Category is AssetCategory.LanguagePack or AssetCategory.Speech
        or AssetCategory.MoreAppsBundle or AssetCategory.ZBVideo or AssetCategory.NewModesImages or AssetCategory.NewModes or AssetCategory.Worksheets
        or AssetCategory.CharacterConnection ? Store : "";
}
