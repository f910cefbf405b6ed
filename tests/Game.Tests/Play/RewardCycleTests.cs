using Pemko.Engine.Testing;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Play;

public sealed class RewardCycleTests : IDisposable
{
    static readonly string[] fun = ["RegularBalloonMainPanel", "FireWorkMode", "SmileyBalloonMainPanel", "AnimalBalloonMainPanel", "FunMode/Main-Board"];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pemko-rewards");
    readonly StagePlayer stage = Stage.Start();

    static RewardCycle Cycle => GameplayUI.Instance!.Cycle;

    public void Dispose()
    {
        stage.Dispose();
        folder.Delete(true);
    }

    [Fact]
    public void Something_special_comes_after_every_second_activity()
    {
        Build([.. Cycle.ScreenName, .. fun]);
        for (int round = 0; round < 2; round++)
        {
            var steps = Enumerable.Range(0, 18).Select(_ => Step()).ToList();
            Assert.Equal(Enumerable.Range(0, 18).Select(i => i % 2 == 1 && i < 17), steps.Select(step => step == "fun"));
            Assert.Equal(Cycle.ScreenName.Order(), steps.Where(step => step != "fun").Order());
        }
    }

    /// <summary>Whatever the game has already, the child gets that instead.</summary>
    [Fact]
    public void What_is_not_built_yet_is_passed_over()
    {
        stage.World.Preferences.SetInt("IsSpecialScreen", 3);
        var before = stage.Lines.Count;
        var built = Enumerable.Range(0, 30).Select(_ => Step()).Distinct().ToList();
        Assert.All(built.Where(step => step is not "fun" and not "activity"), name => Assert.True(StackManager.IsBuilt(name)));
        Assert.Distinct(stage.Lines.Skip(before).Where(line => line.Contains("passes over")));
    }

    /// <summary>Completes two activities and tells what comes then.</summary>
    string Step()
    {
        Cycle.CompletedActivityCount = 1;
        Assert.True(Cycle.isNextStartGamePlay());
        Cycle.CompletedActivityCount++;
        if (!Cycle.isNextStartGamePlay()) return Cycle.NextScreenName;
        return Cycle.TakeFunActivity() ? "fun" : "activity";
    }

    void Build(IEnumerable<string> screens)
    {
        foreach (var screen in screens.Distinct())
        {
            var file = Path.Combine(folder.FullName, "Prefabs", "UIScreens", screen + ".scene");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, "Screen\n");
        }
        stage.World.Resources.Add(folder.FullName);
    }
}
