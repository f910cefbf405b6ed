using System.Numerics;
using Pemko.Game.Modes.Tracing.Patterns;

namespace Pemko.Game.Tests.Modes.Tracing;

public class PatternTests
{
    [Theory]
    [InlineData(3, 3, "0,0 1,1 2,2")]
    [InlineData(3, 4, "0,0 1,0 1,1 2,2")]
    [InlineData(2, 3, "0,0 1,0 1,1")]
    public void Of_several_ways_the_first_one_is_the_pattern(int size, int length, string way)
    {
        var pattern = new PathGenerate(size).SelectUniqueVertexPaths((0, 0), (size - 1, size - 1), length)!;

        Assert.Equal(way, string.Join(' ', pattern.Select(cell => $"{cell.X},{cell.Y}")));
    }

    /// <summary>Two small grids on a device, then large ones. A wrong way, a single balloon or a second finger ends nothing; the way back is as good as the way there.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(2, 3)]
    public void Three_patterns_are_drawn_again(int played, int size)
    {
        using var child = new ActivityPlayer(46, prepare: () => Engine.Scene.World.Current.Preferences.SetInt("Mode46PlayCount", played));
        var board = (Mode46)child.Host.Mode!;
        var stage = child.Stage;

        for (int number = 1; number <= 3; number++)
        {
            stage.Until(() => !board.Drawing._blockDrawing, 15, "that the child may draw");
            Assert.Equal((number, false), (board._generatedPatternCount, child.Host.IsLevelCompleted));
            var pattern = board._currentSelectedPath;
            Assert.All(pattern, cell => Assert.InRange(Math.Max(cell.X, cell.Y), 0, size - 1));

            Draw([pattern[0]]);
            stage.Wait(.2);
            Draw([.. pattern.Skip(1), pattern[0]], finger: 2);
            stage.Wait(1);
            if (pattern.Length > 2) Assert.False(board.Drawing._blockDrawing);
            if (board.Drawing._blockDrawing) continue;
            Draw(number == 2 ? [.. pattern.Reverse()] : pattern);
            stage.Wait(.8);
        }

        Assert.True(child.Host.IsLevelCompleted);
        stage.Until(() => ModeHost.ActivityView.Instance != child.Host, 20, "the next activity");

        void Draw((int X, int Y)[] way, int finger = 1)
        {
            stage.Press(Middle(way[0]), finger);
            foreach (var cell in way) stage.Move(Middle(cell), .2, finger);
            stage.Press(Middle((0, 0)) + new Vector2(40, -60), finger + 5);
            stage.Release(finger + 5);
            stage.Release(finger);
        }

        Vector2 Middle((int X, int Y) cell) => board._gridOfUserPattern[cell].Object.CanvasMiddle;
    }
}
