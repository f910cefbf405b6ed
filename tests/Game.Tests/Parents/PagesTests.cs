using System.Text;
using Pemko.Engine.Testing;
using Pemko.Engine.Text;
using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Parents.Panel.Activities;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using Pemko.Game.Tests.Modes;

namespace Pemko.Game.Tests.Parents;

/// <summary>The activities that a child is offered, its report card, and the pages to print.</summary>
public sealed class PagesTests : IDisposable
{
    readonly string home = Directory.CreateTempSubdirectory("pemko-").FullName;

    public void Dispose() => Directory.Delete(home, recursive: true);

    static string Front => StackManager.Instance.GetPeekScreenName();

    static void Open(StagePlayer stage, string screen)
    {
        stage.Wait(stage.World.Clock.Now < 3 ? 3 : 0);
        StackManager.Instance.SpawnUIScreen(screen);
        stage.Wait(1);
    }

    static void Close(StagePlayer stage)
    {
        stage.Tap($"{Front}/Header/btn_close");
        stage.Wait(1);
    }

    static ActivitySwitch[] Switches(StagePlayer stage) => [.. stage.World.Root.GetInChildren<ActivitySwitch>()];

    static int[] On(StagePlayer stage) => [.. Switches(stage).Where(one => one.Toggle.IsOn).Select(one => one.Mode)];

    [Fact]
    public void A_child_plays_only_what_its_parents_chose_and_four_stay()
    {
        using var stage = Stage.Start();
        Open(stage, "VisibleMode");
        int all = On(stage).Length;
        stage.Tap("btnSelectAll");
        stage.Wait(1);
        Assert.Equal([1, 2, 3, 4], On(stage));
        stage.Tap("VisibleMode/Cells/Scroll/Content/2/Switch/Reach");
        stage.Tap("VisibleMode/Cells/Scroll/Content/6/Switch/Reach");
        stage.Tap("VisibleMode/Cells/Scroll/Content/2/Switch/Reach");
        Assert.Equal([1, 3, 4, 6], On(stage));
        Assert.All(Switches(stage), one => Assert.Equal(!one.Toggle.IsOn, one.Toggle.Interactable));
        Assert.Equal([1, 3, 4, 6], CSVDataReader.Instance.ListOfEnableModeId);

        stage.Tap("VisibleMode/Header/btn_play");
        stage.Until(() => ActivityView.Instance?.Mode != null, 12, "a board");
        for (int i = 0; i < 30; i++)
        {
            Assert.Contains(GameUIController.Instance.modeId, new[] { 1, 3, 4, 6, -1 });
            GameplayUI.Instance!.NextMode.SetModeId();
        }

        Open(stage, "VisibleMode");
        stage.Tap("btnSelectAll");
        stage.Wait(1);
        Assert.Equal(all, On(stage).Length);
    }

    [Fact]
    public void Letters_go_with_the_language_and_new_activities_wear_a_mark_once()
    {
        using var stage = Stage.Start();
        Open(stage, "VisibleMode");
        stage.Tap("btnSelectAll");
        stage.Wait(1);
        Close(stage);
        LocaleManager.Instance.ChangeLocale("DE");
        stage.World.Preferences.SetInt("isHideNewTag_45", 0);
        Open(stage, "VisibleMode");
        Assert.DoesNotContain(On(stage), id => id is 1 or 3 or 24);
        Assert.All(Switches(stage), one => Assert.True(one.Toggle.IsOn));
        Assert.Equal([45], Switches(stage).Where(one => one.NewTag.Active).Select(one => one.Mode));
        Close(stage);
        Open(stage, "VisibleMode");
        Assert.DoesNotContain(Switches(stage), one => one.NewTag.Active);
    }

    [Fact]
    public void What_a_child_has_played_is_on_its_report_card_until_that_is_deleted()
    {
        using var child = new ActivityPlayer(17);
        child.AnswerAll();
        var (stage, records) = (child.Stage, ReportCardController.Instance._ReportCardDataList);
        records.AddRange([new() { ModeId = 4, TotalPercentage = 90 }, new() { ModeId = 2, TotalPercentage = 70 }, new() { ModeId = 9, TotalPercentage = 30 }]);
        ReportCardController.Instance.SaveJson();
        Open(stage, "ReportCard");
        string Medal(int id) => stage.Find($"ReportCard/Cells/Scroll/Content/{id}/Line_Image/Bronze").Need<Engine.Drawing.Picture>().Sprite!;
        Assert.Equal(["17", "4", "2"], stage.Find("ReportCard/Cells/Scroll/Content").Children.Select(cell => cell.Name));
        Assert.Equal(["grown-ups/medals/Bronze1", "grown-ups/medals/Bronze1", "grown-ups/medals/Bronze3"], [Medal(17), Medal(4), Medal(2)]);
        Assert.Equal(("90%+", "70%+"), (stage.Find("Txt_1/Words/Score").Need<Label>().Text, stage.Find("Txt_3/Words/Score").Need<Label>().Text));

        stage.Tap("btn_delete");
        stage.Wait(1);
        stage.Tap("btn_Yes");
        stage.Wait(1);
        Assert.True(stage.Find("ReportCard/NoReportContent").ActiveInScene);
        Assert.Empty(records);
        Assert.DoesNotContain(stage.World.Storage.List(), file => file.EndsWith("ReportCardJson.json", StringComparison.Ordinal));
    }

    [Fact]
    public void A_page_is_fetched_printed_and_there_again_at_the_next_start()
    {
        using (var stage = Stage.Start(new() { Data = home }))
        {
            Open(stage, "workSheetPopup");
            var packs = PADBundleManager.Instance!.Store;
            stage.Device.IsOnline = false;
            packs.NeedsNetwork = true;
            stage.Tap("worksheet_3/worksheetImage");
            stage.Wait(1);
            Assert.Equal("NoInternetConnectionErrorPopup", Front);
            stage.Tap("NoInternetConnectionErrorPopup/MainContent/btn_ok");
            stage.Wait(1);

            stage.Device.IsOnline = true;
            foreach (int id in (int[])[3, 2])
            {
                stage.Tap($"worksheet_{id}/Btn_Download");
                stage.Until(() => Front == "worksheetZoomPopup", 5, "the page");
                stage.Wait(1);
                stage.Tap("btnPrint");
                stage.Wait(1);
                string pdf = Encoding.Latin1.GetString(stage.Device.GivenFiles["Pemko Worksheet.pdf"]);
                Assert.StartsWith("%PDF", pdf);
                Assert.DoesNotContain("/Subtype /Image", pdf);      // lines stay lines
                Assert.Contains("Pictures/Pemko", stage.Find("Note/Text").Need<Label>().Text);
                stage.Device.TakesFiles = false;
                stage.Tap("btnPrint");
                stage.Wait(1);
                Assert.DoesNotContain("Pictures", stage.Find("Note/Text").Need<Label>().Text);
                stage.Device.TakesFiles = true;
                stage.Tap("worksheetZoomPopup/btn_Back");
                stage.Wait(1);
            }
            Assert.Equal("1,3,2", stage.World.Preferences.GetText("WorksheetBundleDownloadDataDetails"));
        }
        using var next = Stage.Start(new() { Data = home });
        next.Wait(5);
        Assert.True(AssetBundleManager.Instance.isBundleContains("worksheet_3"));
    }
}
