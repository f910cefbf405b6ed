using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Worksheets;

/// <summary>The pages to print, side by side. A press shows one large, and fetches it first when it isn't there yet.</summary>
public sealed class Setting_Worksheet : Component
{
    const string Large = "worksheetZoomPopup";

    readonly Dictionary<int, WorksheetCell> cells = [];

    /// <summary>Was asked for here, and is shown as soon as it has come.</summary>
    int awaited;

    /// <summary>Holds the pages.</summary>
    public SceneObject tran_ColoringPage { get; set; } = null!;

    static worksheetController Pages => worksheetController.Instance;

    protected override void OnCreated()
    {
        foreach (var sheet in Pages.lstWorksheets)
        {
            var made = World.Templates.Create("Prefabs/Parents/WorksheetCell", tran_ColoringPage);
            var cell = cells[sheet.id] = made.Need<WorksheetCell>();
            cell.Begin(sheet);
            foreach (var button in made.GetInChildren<Button>(includeHidden: true)) button.Clicked += () => Press(sheet, button.Object);
        }
    }

    protected override void OnEnabled()
    {
        worksheetController.OnWorksheetDownloadCompleted.Hear(Finish);
        AssetBundleDownloader.AssetDownloadProgress.Hear(ShowProgress);
        awaited = Pages.lstWorksheets.FirstOrDefault(sheet => sheet.isStartBundleDownload)?.id ?? 0;
        ShowAll();
    }

    void Press(Worksheets sheet, SceneObject button) => this.AnswerPress(button, () =>
    {
        if (sheet.isBundleDownloaded) Open(sheet.id);
        else if (!AssetBundleManager.CanFetch()) ShopController.SayOffline();
        else if (!Pages.isAnyDownloading) Fetch(sheet);
    });

    void Fetch(Worksheets sheet)
    {
        awaited = sheet.id;
        cells[sheet.id].ShowProgress(0);
        Pages.DownloadAssetFromServer(sheet.id);
        ShowAll();
    }

    void ShowProgress(AssetInfo pack)
    {
        if (Pages.lstWorksheets.FirstOrDefault(sheet => sheet.assetBundleName == pack.Name) is { } sheet) cells[sheet.id].ShowProgress(pack.Progress);
    }

    void Finish(int id, bool isThere)
    {
        ShowAll();
        if (id != awaited) return;
        awaited = 0;
        if (isThere && StackManager.Instance.IsInFront(Object)) Open(id);
    }

    void ShowAll()
    {
        foreach (var sheet in Pages.lstWorksheets) cells[sheet.id].Show(sheet);
    }

    static void Open(int id)
    {
        Pages.currentlyZoomWorksheet = id;
        StackManager.Instance.SpawnUIScreen(Large);
    }
}
