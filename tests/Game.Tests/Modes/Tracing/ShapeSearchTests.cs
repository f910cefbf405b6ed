using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.ModeHost;
using Pemko.Game.Modes.Tracing.Shapes;

namespace Pemko.Game.Tests.Modes.Tracing;

public class ShapeSearchTests
{
    /// <summary>Backwards, with one too many, or off the line, the forms aren't found; taking one back and going on is no error.</summary>
    [Fact]
    public void Both_runs_are_found_after_some_errors()
    {
        using var child = new ActivityPlayer(48);
        var board = (Mode48)child.Host.Mode!;
        var stage = child.Stage;
        var drag = board.Drag;
        CellController[] first = [];

        for (int found = 0; found < 2; found++)
        {
            stage.Until(() => drag.Target != null, 12, "the next target");
            var target = drag.Target!;
            Assert.Empty(target.Intersect(first));

            Draw([.. target.Reverse()]);
            Assert.Same(target, drag.Target);
            Draw(target[0], target[1], board.Grid.At(target[1].Object.CanvasPosition + Aside(target))!);
            Assert.Same(target, drag.Target);
            Draw(target[0], target[1], target[0], target[1], target[2]);
            Assert.Null(drag.Target);
            Assert.Empty(drag.Chain);
            first = target;
        }

        stage.Wait(2);
        Assert.True(child.Host.IsLevelCompleted);
        Assert.Equal(2, stage.World.Preferences.GetInt("ShapeSearchLevel"));
        stage.Until(() => ActivityView.Instance != child.Host, 10, "the next activity");

        void Draw(params CellController[] way)
        {
            stage.Press(way[0].Object.CanvasPosition);
            foreach (var cell in way.Skip(1)) stage.Move(cell.Object.CanvasPosition, .1);
            stage.Release();
            stage.Wait(.1);
        }

        // Towards the middle of the grid, across the run.
        static Vector2 Aside(CellController[] run) => run[0].Row == run[1].Row ? new(0, run[0].Row < 2 ? -117 : 117) : new(run[0].Column < 2 ? 134 : -134, 0);
    }

    /// <summary>It lights the form to begin with, and that stays lit under the finger that follows it.</summary>
    [Fact]
    public void Three_misses_bring_the_hand()
    {
        using var child = new ActivityPlayer(48);
        var board = (Mode48)child.Host.Mode!;
        child.Stage.Until(() => board.Drag.Target != null, 12, "the first target");
        for (int i = 0; i < 3; i++)
        {
            Assert.False(board.Hand.Active);
            child.Stage.Press(board.Drag.Target![1].Object.CanvasPosition);
            child.Stage.Release();
        }
        child.Stage.Wait(.8);
        Assert.True(board.Hand.Active);

        var first = board.Drag.Target![0].Object;
        child.Stage.Press(first.CanvasPosition);
        child.Stage.Wait(.1);
        Assert.Equal("Select", first.Need<StateMachine>().State);
    }

    /// <summary>Whoever finds the same three forms elsewhere, or reads them backwards, would be refused.</summary>
    [Fact]
    public void A_target_lies_in_one_place_only()
    {
        using var child = new ActivityPlayer(48);
        var grid = ((Mode48)child.Host.Mode!).Grid;
        for (int round = 0; round < 100; round++)
        {
            grid.Fill();
            var cells = grid.Object.GetInChildren<CellController>(includeHidden: true).TakeLast(20).ToDictionary(cell => (cell.Row, cell.Column), cell => cell.shapeType);
            var target = string.Join(' ', grid.GenerateNewPattern([]).Select(cell => cell.shapeType));
            (int Row, int Column)[] ways = [(0, 1), (1, 0), (0, -1), (-1, 0)];
            var runs = cells.Keys.SelectMany(start => ways.Select(way => Enumerable.Range(0, 3).Select(i => cells.GetValueOrDefault((start.Row + i * way.Row, start.Column + i * way.Column)))));
            Assert.Single(runs, run => string.Join(' ', run) == target);
        }
    }
}
