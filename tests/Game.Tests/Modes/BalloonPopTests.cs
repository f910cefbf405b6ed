using Pemko.Game.ModeHost;
using Pemko.Game.Modes.Balloon.Pop;
using Pemko.Game.Play;

namespace Pemko.Game.Tests.Modes;

/// <summary>Balloons with numbers and letters.</summary>
public class BalloonPopTests
{
    [Theory]
    [InlineData(19, "1")]
    [InlineData(24, "A")]
    public void A_child_that_errs_now_and_then_wins_and_goes_on(int mode, string first)
    {
        using var child = new ActivityPlayer(mode);
        var game = (BalloonPopMode)child.Host.Mode!;
        Assert.Equal(first, game.getCurrentSelectedNumber);

        for (int i = 0; i < 400 && game.winCount < game.requireWinCount; i++)
        {
            child.Stage.Wait(.3);
            bool errs = i % 12 == 5 && !game.isShowHelp;
            if (game.Balloons.FirstOrDefault(b => b._isDown && b.Object.CanvasPosition.Y > -220 && game.IsTarget(b) != errs) is not { } balloon) continue;
            child.Stage.Press(balloon.Object.CanvasMiddle);
            child.Stage.Release();
        }

        Assert.Equal(game.requireWinCount, game.winCount);
        Assert.InRange(game.totalwrongcount, 1, game.winCount - 1);
        var (report, wrong) = (child.Report, game.totalwrongcount);      // at once: nobody has to wait for the board
        Assert.Equal((game.winCount, game.winCount - wrong, wrong), (report.TotalQuestionCount, report.TotalAnswerCount, report.TotalWrongCount));
        Assert.Equal(1, GameplayUI.Instance!.Cycle.CompletedActivityCount);
        child.Stage.TakeSounds();
        child.Stage.Until(() => ActivityView.Instance != child.Host, 40, "the next activity");
        Assert.DoesNotContain(child.Stage.TakeSounds(), sound => sound.Clip.Contains("Touch "));      // all are popped
    }

    /// <summary>Luck may bring it more often, but never less.</summary>
    [Theory]
    [InlineData("7")]
    [InlineData("B")]
    [InlineData("O")]
    public void The_target_is_never_far(string target)
    {
        for (int seed = 0; seed < 50; seed++)
        {
            var rhythm = new TargetRhythm(target, new Random(seed));
            Assert.Equal(target, rhythm.Next());
            for (int i = 0, since = 0; i < 100; i++)
            {
                since = rhythm.Next() == target ? 0 : since + 1;
                Assert.InRange(since, 0, 2);
            }
        }
    }
}
