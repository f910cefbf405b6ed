using Pemko.Engine.Testing;
using Pemko.Game.Play;

namespace Pemko.Game.Tests.Play;

public sealed class RewardCycleTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();

    static RewardCycle Cycle => GameplayUI.Instance!.Cycle;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Something_special_comes_after_every_second_activity()
    {
        for (int round = 0; round < 2; round++)
        {
            var steps = Enumerable.Range(0, 18).Select(_ => Step()).ToList();
            Assert.Equal(Enumerable.Range(0, 18).Select(i => i % 2 == 1 && i < 17), steps.Select(step => step == "fun"));
            Assert.Equal(Cycle.ScreenName.Order(), steps.Where(step => step != "fun").Order());
        }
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
}
