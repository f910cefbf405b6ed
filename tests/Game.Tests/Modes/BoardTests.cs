using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;

namespace Pemko.Game.Tests.Modes;

/// <summary>What only some boards do.</summary>
public class BoardTests
{
    const double BetweenTaps = .6;

    /// <summary>Three of one group, two of them twice, and one of another in between.</summary>
    [Theory]
    [InlineData(4, "0", new[] { "1", "2", "1", "3" })]
    [InlineData(10, "0", new[] { "1", "2", "1", "3" })]
    [InlineData(10, "1", new string[0])]
    public void Each_group_is_counted_for_itself_if_the_family_wants_it(int mode, string pref, string[] heard)
    {
        using var child = new ActivityPlayer(mode);
        MultiUserController.Instance.SetCurrentChildValue("isShowCountNumberPref", pref, false, false);
        child.Stage.Wait(3);
        var groups = child.Host.Mode!.Object.GetInChildren<GridLayout>().Select(grid => grid.Object)
            .Where(grid => grid.Name == "ImageContent").OrderByDescending(grid => grid.Children.Count).ToList();
        child.Stage.TakeSounds();

        foreach (var (group, picture) in new[] { (0, 0), (0, 0), (0, 2), (1, 1), (0, 2), (0, 1) })
        {
            child.Stage.Tap(groups[group].Children[picture].Path);
            child.Stage.Wait(BetweenTaps);
        }

        Assert.Equal(heard, child.Stage.TakeSounds().Where(sound => sound.Group == SoundGroup.Voice).Select(sound => sound.Clip[(sound.Clip.LastIndexOf('/') + 1)..]));
    }

    [Fact]
    public void In_a_row_a_piece_that_belongs_nowhere_is_a_wrong_answer()
    {
        using var child = new ActivityPlayer(12);
        var spare = child.Host.OtherObjectListForReportCard[0];

        for (int i = 0; i < 2; i++)
        {
            child.Stage.Press(spare.CanvasMiddle);
            child.Stage.Move(child.Open[0].EndObject!.CanvasMiddle, .25);
            child.Stage.Release();
            child.Stage.Wait(1);
        }
        child.AnswerAll();

        Assert.Equal((1, 0, 1), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
    }
}
