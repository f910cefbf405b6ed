using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Fetches all packs, one at a time, the most urgent first. When nothing is left to fetch, the background schedule looks for more.</summary>
public sealed class AssetBundleDownloader : Singleton<AssetBundleDownloader>
{
    const double Pause = .1, PauseAfterGameLanguage = 1.1;

    /// <summary>A request is finished, well or not.</summary>
    public static Signal<Action<AssetInfo>> OnDownloadedAssetBundle { get; } = new();

    /// <summary>Raised about ten times a second while a pack is on its way.</summary>
    public static Signal<Action<AssetInfo>> AssetDownloadProgress { get; } = new();

    /// <summary>In the order of arrival. The running one stays until it is finished.</summary>
    public List<AssetInfo> lstAssetPackDownloadQueue { get; } = [];

    /// <summary>Empty when nothing is on its way.</summary>
    public string currentDownloadingBundle { get; private set; } = "";

    static AssetBundleManager Registry => AssetBundleManager.Instance;

    public void SetAssetPackInQueueForDownload(AssetInfo assetInfo)
    {
        if (string.IsNullOrEmpty(assetInfo.Name)) return;
        if (IsThere(assetInfo))
        {
            TakeRegistered(assetInfo);
            OnDownloadedAssetBundle.Tell(hear => hear(assetInfo));
            if (currentDownloadingBundle == "" && lstAssetPackDownloadQueue.Count > 0) StartNext();
            return;
        }
        if (lstAssetPackDownloadQueue.Exists(other => other.Name == assetInfo.Name && other.isODRPatchBundle == assetInfo.isODRPatchBundle)) return;
        lstAssetPackDownloadQueue.Add(assetInfo);
        if (lstAssetPackDownloadQueue.Count == 1) StartNext();
    }

    public void StartDownloadLanguageBundle(AssetInfo assetInfo) => SetAssetPackInQueueForDownload(assetInfo);

    public void FireDownloadProgressEvent(AssetInfo assetInfo) => AssetDownloadProgress.Tell(hear => hear(assetInfo));

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
    }

    static bool IsThere(AssetInfo assetInfo) => !assetInfo.isODRPatchBundle && Registry.isBundleContains(assetInfo.Name);

    static void TakeRegistered(AssetInfo assetInfo) => (assetInfo.Status, assetInfo.myAsset) = (MyAssetBundleStatus.Downloaded, Registry.GetAssetBundle(assetInfo.Name));

    static ITypeBundleManager SourceOf(string word) => word switch
    {
        URLManager.Store => PADBundleManager.Instance,
        URLManager.OnDemand => ODRBundleManager.Instance,
        _ when word == World.Current.PackStore.Folder => StreamingBundleManager.Instance,
        _ => AWSBundleManager.Instance,
    };

    void StartNext() => StartRoutine(CacheOrDownloadAssetBundle(lstAssetPackDownloadQueue.MaxBy(request => request.downloadPriority)!));

    IEnumerator<Wait> CacheOrDownloadAssetBundle(AssetInfo assetInfo)
    {
        currentDownloadingBundle = assetInfo.Name;
        if (IsThere(assetInfo)) TakeRegistered(assetInfo);
        else yield return Wait.For(SourceOf(assetInfo.URL).CacheOrDownloadAssetBundle(assetInfo, assetInfo.URL == "" ? assetInfo.Name : $"{assetInfo.URL}/{assetInfo.Name}"));
        if (assetInfo.myAsset != null) Registry.Register(assetInfo);
        OnDownloadedAssetBundle.Tell(hear => hear(assetInfo));
        yield return Wait.Seconds(assetInfo.isGameLanguage ? PauseAfterGameLanguage : Pause);
        lstAssetPackDownloadQueue.Remove(assetInfo);
        currentDownloadingBundle = "";
        if (lstAssetPackDownloadQueue.Count > 0) StartNext();
        else DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles();
    }
}
