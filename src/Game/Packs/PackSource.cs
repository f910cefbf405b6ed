using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>What all places have in common from which packs come: there is one of each, as long as the game runs.</summary>
public abstract class PackSource<T> : Singleton<T>, ITypeBundleManager where T : PackSource<T>, new()
{
    public Routine CacheOrDownloadAssetBundle(AssetInfo assetInfo, string fullURL) => StartRoutine(Retrieve(assetInfo, fullURL));

    protected abstract IEnumerator<Wait> Retrieve(AssetInfo assetInfo, string address);

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
    }
}
