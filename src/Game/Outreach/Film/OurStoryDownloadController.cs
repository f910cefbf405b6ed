using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Film;

/// <summary>Fetches the pack with the film of our story, and tells when it is there. The film itself is made of scenes; the file beside them is for passing it on.</summary>
public sealed class OurStoryDownloadController : Singleton<OurStoryDownloadController>
{
    public const string bundleName = "zbeducation";

    /// <summary>The film can be watched; or false: it didn't come.</summary>
    public static Signal<Action<bool>> OnVideoDownloadCompleted { get; } = new();

    /// <summary>It can be watched, or fetched now.</summary>
    public bool CanBeWatched => isVideoDownloadAtPath() || AssetBundleManager.CanFetch();

    public bool isVideoDownloadAtPath() => AssetBundleManager.Instance.isBundleContains(bundleName);

    /// <summary>Its voices are English, so it goes only to friends of families who play in English.</summary>
    public bool isVideoDownloadAtPathForShare() => LocaleManager.InEnglish && isVideoDownloadAtPath();

    public void StartVideoDownloading() => AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = bundleName });

    /// <summary>Opens the makers' film channel.</summary>
    public void getYoutubeLink() => ShopController.OpenExternalURL(ConstantData.youTubeURL);

    protected override void OnEnabled() => AssetBundleDownloader.OnDownloadedAssetBundle.Hear(Tell);

    void Tell(AssetInfo info)
    {
        if (info.Name != bundleName) return;
        bool isThere = info.Status == MyAssetBundleStatus.Downloaded;
        if (isThere || !info.isBackgroundDownload) OnVideoDownloadCompleted.Tell(hear => hear(isThere));
    }
}
