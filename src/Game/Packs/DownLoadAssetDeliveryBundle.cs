using Pemko.Engine.Delivery;
using Pemko.Game.Catalogue;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>
/// Fetches the packs of the catalogue without being asked, a few at a time in the order of their importance, and takes in what arrives. The queue calls it
/// whenever it has nothing left to do.
/// </summary>
public sealed class DownLoadAssetDeliveryBundle : Singleton<DownLoadAssetDeliveryBundle>
{
    const string BasePack = "imagebundle1";

    /// <summary>Packs of one run; the base pack is worth more tries.</summary>
    const int Most = 9, MostForBasePack = 20;

    /// <summary>The first launches belong to the child, not to the network, if there has to be one.</summary>
    const int QuietLaunches = 2;

    /// <summary>Without a network there is no sense in asking again at once.</summary>
    const float SecondsAfterFailure = 10;
    const float SecondsUntilStored = .1f;

    /// <summary>What the store doesn't have.</summary>
    readonly HashSet<string> unknown = [];
    SpriteSetter spriteSetter = null!;

    /// <summary>Packs that this run has fetched or is fetching.</summary>
    public int currentLaunchBundleDownloadedCount { get; private set; }

    static AssetBundleDownloader Queue => AssetBundleDownloader.Instance;

    static AssetBundleManager Registry => AssetBundleManager.Instance;

    static CSVDataReader Catalogue => CSVDataReader.Instance;

    bool IsQuiet => AssetBundleManager.IsFar && World.Preferences.GetInt("launchCount", 1) <= QuietLaunches;

    bool MayFetchMore => Queue.lstAssetPackDownloadQueue.Count == 0 && currentLaunchBundleDownloadedCount <= Most;

    /// <summary>One look for packs that are missing.</summary>
    public void CheckForDownloadModeBundles()
    {
        if (IsCallPending(CheckForDownloadModeBundles)) return;
        var lacksBase = !Registry.isBundleContains(BasePack) && currentLaunchBundleDownloadedCount < MostForBasePack;
        if (lacksBase || MayFetchMore && AssetBundleManager.HasRoom(ConstantData.storageReuiredModeBundle)) FetchPictures();
        if (MayFetchMore && !IsQuiet) FetchModes();
    }

    protected override void OnEnabled()
    {
        spriteSetter ??= new(World);
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(OnDownloadedAssetBundle);
    }

    IEnumerable<AssetDelievryData> Missing(string kind) => Catalogue.assetDeliveryDetails.OrderBy(pack => pack.downloadPriority)
        .Where(pack => pack.bundleName.Contains(kind, StringComparison.Ordinal) && !unknown.Contains(pack.bundleName) && !Registry.isBundleContains(pack.bundleName));

    /// <summary>The base pack, and one more.</summary>
    void FetchPictures()
    {
        foreach (var pack in Missing("imagebundle").Where(pack => !Catalogue.HasPicturePack(pack.bundleName) && (pack.bundleName == BasePack || !IsQuiet)))
        {
            Fetch(pack);
            if (pack.downloadPriority > 0) return;
        }
    }

    void FetchModes()
    {
        if (Missing("modebundle").FirstOrDefault() is { } pack) Fetch(pack);
    }

    void Fetch(AssetDelievryData pack)
    {
        if (Queue.lstAssetPackDownloadQueue.Exists(request => request.Name == pack.bundleName)) return;
        currentLaunchBundleDownloadedCount++;
        Queue.SetAssetPackInQueueForDownload(new() { Name = pack.bundleName, isBackgroundDownload = true });
    }

    void OnDownloadedAssetBundle(AssetInfo info)
    {
        if (info.Category is not (AssetCategory.NewModesImages or AssetCategory.NewModes)) return;
        if (info.ErrorDesc == nameof(DeliveryError.PackUnknown)) unknown.Add(info.Name);
        else if (info.Status != MyAssetBundleStatus.Downloaded) TryAgainLater();
        else if (info.Category == AssetCategory.NewModes) Catalogue.AddDownloadedBundleToList(info.Name, -1);
        else if (info.myAsset is { } pack) StartRoutine(TakeIn(pack));
    }

    void TryAgainLater()
    {
        currentLaunchBundleDownloadedCount--;
        CallAnew(SecondsAfterFailure, CheckForDownloadModeBundles);
    }

    /// <summary>The record comes last, when everything else is stored: a game that is closed before it fetches the pack again.</summary>
    IEnumerator<Wait> TakeIn(ContentPack pack)
    {
        var (isWhole, table) = (false, "");
        yield return Wait.For(StartRoutine(spriteSetter.SaveAssetBundleSprite(pack, (allPictures, _, text) => (isWhole, table) = (allPictures, text))));
        World.Pictures.LookAgain();
        if (table != "") Catalogue.ReadCsvDataAndFillInList(table, true);
        yield return Wait.Seconds(SecondsUntilStored);
        if (isWhole && Catalogue.assetDeliveryDetails.Find(known => known.bundleName == pack.Name) is { } known)
            Catalogue.AddDownloadedBundleToList(pack.Name, known.BundleUpdateVersionCode);
    }
}
