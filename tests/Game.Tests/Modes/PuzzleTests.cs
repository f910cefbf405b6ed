using Pemko.Engine.Testing;
using Pemko.Game.Modes.Puzzle;

namespace Pemko.Game.Tests.Modes;

/// <summary>What the puzzles do that no other activity does.</summary>
public class PuzzleTests
{
    /// <summary>Whatever order chance gives, and whatever the child swaps in between.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(4, true)]
    public void Strips_become_a_picture(int seed, bool errs)
    {
        using var child = new ActivityPlayer(25, new() { Seed = seed });
        if (errs)
        {
            var strips = child.Open[0].StartObject!.Parent!.Children;
            for (int i = 0; i < 6 && !child.Host.IsLevelCompleted; i++)
            {
                child.Stage.Press(strips[i % 3].CanvasMiddle);
                child.Stage.Move(strips[(i + i / 3 + 1) % 3].CanvasMiddle + new System.Numerics.Vector2(0, 90), .2);
                child.Stage.Release();
                child.Stage.Wait(.5);
            }
        }

        child.AnswerAll();

        Assert.True(((Mode25)child.Host.Mode!).MainImage.ActiveInScene);
        Assert.Equal(errs, child.Report.TotalWrongCount > 0);
        child.Stage.Until(() => ModeHost.ActivityView.Instance != child.Host, 20, "the next activity");
    }
}
