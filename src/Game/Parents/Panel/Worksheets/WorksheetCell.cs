using Pemko.Game.Localisation;

namespace Pemko.Game.Parents.Panel.Worksheets;

/// <summary>A page on the list: pale with an arrow until it was fetched, with a bar while it comes.</summary>
public sealed class WorksheetCell : Component
{
    const float Pale = .55f;

    public Picture worksheetImage { get; set; } = null!;
    public Label Name { get; set; } = null!;
    public SceneObject Btn_Download { get; set; } = null!;
    public SceneObject DownlodingProgress { get; set; } = null!;
    public Label DownloadPer { get; set; } = null!;

    /// <summary>Grows with what has come; as wide as its parent at the end.</summary>
    public SceneObject Bar { get; set; } = null!;

    public void Begin(Worksheets sheet)
    {
        Object.Name = sheet.assetBundleName;
        worksheetImage.Sprite = sheet.Preview;
        Name.setTextWithID(sheet.NameId);
        ShowProgress(0);
    }

    public void Show(Worksheets sheet)
    {
        worksheetImage.Opacity = sheet.isBundleDownloaded ? 1 : Pale;
        DownlodingProgress.Active = sheet.isStartBundleDownload;
        Btn_Download.Active = !sheet.isBundleDownloaded && !sheet.isStartBundleDownload;
    }

    public void ShowProgress(float percent)
    {
        DownloadPer.Text = $"{(int)percent}%";
        Bar.AnchorMax = Bar.AnchorMax with { X = percent / 100 };
    }
}
