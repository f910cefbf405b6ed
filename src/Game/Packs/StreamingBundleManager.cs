namespace Pemko.Game.Packs;

/// <summary>Opens packs where they lie beside the program, for a release that brings some along which its store doesn't have.</summary>
public sealed class StreamingBundleManager : PackSource<StreamingBundleManager>
{
    protected override IEnumerator<Wait> Retrieve(AssetInfo assetInfo, string address)
    {
        assetInfo.myAsset = World.PackStore.Open(assetInfo.Name);
        assetInfo.Status = assetInfo.myAsset == null ? MyAssetBundleStatus.Error : MyAssetBundleStatus.Downloaded;
        yield return Wait.Frame;
    }
}
