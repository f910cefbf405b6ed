using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.Modes.Tracing.Ways;
using Pemko.Game.Packs;
using Pemko.Game.Shell;
using Pemko.Workshop;

namespace Pemko.Game.Tests.Modes.Tracing;

public class WayTests
{
    const int Mode = 34;

    /// <summary>The animals' journey, and a little rest.</summary>
    const double Journey = 5;

    static mode34 Board => mode34.Instance!;

    /// <summary>Which ways a child has had before a board and afterwards, as far as the table goes.</summary>
    public static TheoryData<string, string> Rounds()
    {
        const string pack = AssetBundleManager.modeBundleName;
        int ways = DataMode34.Read(File.ReadAllText(Path.Combine(Project.Content, "Packs", pack, "DataFiles", pack, "mode34.csv"))).Count;
        static string Rows(int first, int count) => string.Join(',', Enumerable.Range(first, count));
        var rounds = new TheoryData<string, string> { { Rows(0, ways), "0,1" }, { Rows(1, ways - 1), "0,1" }, { Rows(0, ways - 1), $"{ways - 1},0" } };
        for (int had = 0; had < ways - 1; had += 2) rounds.Add(Rows(0, had), Rows(0, had + 2));
        return rounds;
    }

    /// <summary>Every way of the table can be traced to its end, by a finger that slips aside and lifts on the way.</summary>
    [Theory]
    [MemberData(nameof(Rounds))]
    public void An_unsteady_finger_brings_both_animals_home(string played, string afterwards)
    {
        using var child = new ActivityPlayer(Mode, prepare: () => MultiUserController.Instance.SetCurrentChildValue("Mode34_UsedObjects", played, false, false));
        Assert.Equal(afterwards, MultiUserController.Instance.GetCurrentChildValueString("Mode34_UsedObjects"));

        foreach (var row in new[] { Board.Tracing1, Board.Tracing2 })
        {
            while (row.Current is { } stroke) Trace(child, row, stroke);
            child.Stage.Wait(Journey);
        }

        Assert.True(child.Host.IsLevelCompleted);
        var report = ReportCardController.Instance._ReportCardDataList.Single(card => card.ModeId == Mode);
        Assert.Equal((2, 2, 0), (report.TotalQuestionCount, report.TotalAnswerCount, report.TotalWrongCount));
    }

    [Fact]
    public void Only_a_finger_that_follows_the_way_uncovers_it()
    {
        using var child = new ActivityPlayer(Mode);
        var (row, waits) = (Board.Tracing1, Board.Tracing2);
        var steps = row.Current!.Samples;
        Vector2 At(int step) => Vector2.Transform(steps[step], row.NewRoot.ToCanvas);

        child.Stage.Press(At(steps.Count / 2));                 // not at its beginning
        child.Stage.Move(At(steps.Count - 1), .5);
        child.Stage.Release();
        Assert.True(row.HandObjNew.Active);
        child.Stage.Press(Vector2.Transform(waits.Current!.Samples[0], waits.NewRoot.ToCanvas));        // not its turn
        child.Stage.Move(Vector2.Transform(waits.Current.Samples[20], waits.NewRoot.ToCanvas), .2);
        child.Stage.Release();
        Assert.Equal((0, 0), (row.curruntPointIndex, waits.curruntPointIndex));

        child.Stage.Press(At(0), finger: 1);
        child.Stage.Move(At(60), .3, finger: 1);
        int reached = row.curruntPointIndex;
        child.Stage.Press(At(70), finger: 2);                   // the first finger has it
        child.Stage.Move(At(100), .2, finger: 2);
        Assert.Equal(reached, row.curruntPointIndex);
        child.Stage.Release(2);
        child.Stage.Move(At(steps.Count - 1), 0, finger: 1);    // jumps ahead
        child.Stage.Wait(.1);
        child.Stage.Release(1);
        Assert.Equal((1, reached), (row.curruntPart, row.curruntPointIndex));
        Assert.False(row.HandObjNew.Active);
        child.Stage.Wait(4.2);
        Assert.True(row.HandObjNew.Active);                     // the child doesn't go on

        StackManager.Instance.SpawnUIScreen("QuitConfirmPopup");
        child.Stage.Wait(1);
        child.Stage.Press(At(reached));                         // lies below the popup
        child.Stage.Move(At(reached + 40), .3);
        child.Stage.Release();
        Assert.Equal(reached, row.curruntPointIndex);
    }

    internal static void Trace(ActivityPlayer child, TracingMode row, Stroke stroke)
    {
        var chance = new Random(1);
        int number = row.curruntPart;
        for (int i = 0; i < stroke.Samples.Count; i += 6)
        {
            var slip = new Vector2(chance.Next(-20, 20), chance.Next(-20, 20));
            var place = Vector2.Transform(stroke.Samples[i] + slip, row.NewRoot.ToCanvas);
            if (i % 120 == 0 && (i == 0 || i < stroke.Samples.Count - 54)) child.Stage.Press(place);
            else child.Stage.Move(place, .03);
            if (i % 120 == 114 && i < stroke.Samples.Count - 60) child.Stage.Release();
        }
        child.Stage.Move(Vector2.Transform(stroke.Samples[^1], row.NewRoot.ToCanvas), .1);
        Assert.Equal(number, row.curruntPart);
        child.Stage.Release();
        child.Stage.Wait(.1);
        Assert.NotEqual(number, row.curruntPart);
    }
}
