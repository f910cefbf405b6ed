using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Worksheets;

/// <summary>The pages to print, and which of them a family has fetched: those are there again at the next start.</summary>
public sealed class worksheetController : Singleton<worksheetController>
{
    const string Fetched = "WorksheetBundleDownloadDataDetails";

    /// <summary>A page has come; or false: it didn't.</summary>
    public static Signal<Action<int, bool>> OnWorksheetDownloadCompleted { get; } = new();

    public IReadOnlyList<Worksheets> lstWorksheets { get; } = [.. Enumerable.Range(1, 5).Select(id => new Worksheets(id))];

    /// <summary>The one that is seen large.</summary>
    public int currentlyZoomWorksheet { get; set; } = 1;

    /// <summary>One comes after the other.</summary>
    public bool isAnyDownloading => lstWorksheets.Any(sheet => sheet.isStartBundleDownload);

    public Worksheets Of(int id) => lstWorksheets.First(sheet => sheet.id == id);

    public void DownloadAssetFromServer(int id)
    {
        Of(id).isStartBundleDownload = true;
        Fetch(Of(id), isBackground: false);
    }

    protected override void OnEnabled() => AssetBundleDownloader.OnDownloadedAssetBundle.Hear(Take);

    protected override void OnStarted()
    {
        var ids = StoredIds();
        foreach (var sheet in lstWorksheets.Where(sheet => !sheet.isBundleDownloaded && ids.Contains($"{sheet.id}"))) Fetch(sheet, isBackground: true);
    }

    static void Fetch(Worksheets sheet, bool isBackground) =>
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = sheet.assetBundleName, isBackgroundDownload = isBackground });

    static string[] StoredIds() => World.Current.Preferences.GetText(Fetched, "1").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    void Take(AssetInfo pack)
    {
        if (lstWorksheets.FirstOrDefault(sheet => sheet.assetBundleName == pack.Name) is not { } sheet) return;
        bool isThere = pack.Status == MyAssetBundleStatus.Downloaded;
        sheet.isStartBundleDownload = false;
        if (isThere) World.Preferences.SetText(Fetched, string.Join(',', StoredIds().Append($"{sheet.id}").Distinct()));
        OnWorksheetDownloadCompleted.Tell(hear => hear(sheet.id, isThere));
    }
}
