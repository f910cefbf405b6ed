namespace Pemko.Game.Packs;

/// <summary>Some machines hand out packs on demand. This one doesn't: the request ends as it was, and the next one has its turn.</summary>
public sealed class ODRBundleManager : PackSource<ODRBundleManager>
{
    protected override IEnumerator<Wait> Retrieve(AssetInfo assetInfo, string address)
    {
        World.Log.Info($"The pack {assetInfo.Name} is to come on demand, and nobody hands it out");
        yield return Wait.Frame;
    }
}
