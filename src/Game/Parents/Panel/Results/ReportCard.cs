using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Parents.Panel.Activities;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Results;

/// <summary>How the child who plays now does: a medal for each activity in which at least 45 of 100 answers were right.</summary>
public sealed class ReportCard : LiveInstance<ReportCard>
{
    /// <summary>Holds the activities.</summary>
    public SceneObject MainContent { get; set; } = null!;

    /// <summary>In place of all others as long as there is no medal.</summary>
    public SceneObject NoReportContent { get; set; } = null!;

    /// <summary>Says what the medals mean.</summary>
    public SceneObject PerContent { get; set; } = null!;

    public SceneObject btn_delete { get; set; } = null!;

    /// <summary>Whose report this is.</summary>
    public Label Child { get; set; } = null!;

    /// <summary>The meaning of each medal, the best first; one that nobody has isn't explained.</summary>
    public List<SceneObject> Bands { get; set; } = [];

    public void DeleteReportCardData()
    {
        ReportCardController.Instance.Delete();
        foreach (var cell in MainContent.Children.ToArray()) cell.Destroy();
        ShowWhatIsThere(hasMedals: false);
    }

    protected override void OnStarted()
    {
        Child.Text = ChildName.Shown(MultiUserController.Instance.CurrentActiveChildName);
        foreach (var record in ReportCardController.Instance._ReportCardDataList) Show(record);
        ShowWhatIsThere(MainContent.Children.Count > 0);
    }

    void Show(ReportCardData record)
    {
        if (Medal.For(record.TotalPercentage) is not { } medal || ModeTable.All.FirstOrDefault(row => row.Id == record.ModeId) is not { } mode) return;
        ActivityCell.Make("Prefabs/Parents/ActivityMedal", mode, MainContent).Need("Line_Image/Bronze").Need<Picture>().Sprite = medal.Picture;
        var band = Bands[medal.Band];
        band.Active = true;
        band.Need("Words/Score").Need<Label>().Text = $"{record.TotalPercentage:0.##}%{(record.TotalPercentage < 100 ? "+" : "")}";
    }

    void ShowWhatIsThere(bool hasMedals)
    {
        NoReportContent.Active = !hasMedals;
        NoReportContent.Need("Info").Active = FamilySwitch.ReportCard.IsOn;         // else none will come
        PerContent.Active = btn_delete.Active = hasMedals;
    }
}
