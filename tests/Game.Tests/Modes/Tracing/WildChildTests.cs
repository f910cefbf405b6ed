using Pemko.Engine.Scene;
using Pemko.Game.Modes.Tracing.Colouring;
using Pemko.Game.Modes.Tracing.Patterns;
using Pemko.Game.Modes.Tracing.Pixels;
using Pemko.Game.Modes.Tracing.Shapes;
using Pemko.Game.Modes.Tracing.Ways;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes.Tracing;

/// <summary>However wild the fingers were, the activity can be finished afterwards.</summary>
public class WildChildTests
{
    static readonly Dictionary<int, Action<ActivityPlayer>> finish = new() { [34] = Trace, [45] = Paint, [46] = Draw, [47] = Colour, [48] = Search, [50] = Colour };

    public static TheoryData<int> Modes => [.. finish.Keys];

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_wild_child(int mode)
    {
        using var child = new ActivityPlayer(mode, new() { Seed = mode });
        child.BeWild(mode, 200);

        finish[mode](child);

        child.Stage.Wait(2);
        Assert.True(child.Host.IsLevelCompleted);
        child.Stage.Until(() => InputController.canInput, 3, "the open gate");
    }

    static void Trace(ActivityPlayer child)
    {
        foreach (var row in new[] { mode34.Instance!.Tracing1, mode34.Instance.Tracing2 })
        {
            while (row.Current is { } stroke) WayTests.Trace(child, row, stroke);
            child.Stage.Wait(5);
        }
    }

    static void Paint(ActivityPlayer child)
    {
        var board = (PixelManager)child.Host.Mode!;
        while (board.Selected is { } swatch)
        {
            foreach (var cell in PixelTests.CellsOf(board, swatch.ID)) PixelTests.Tap(child, PixelTests.At(board._pixelAnswerBoard, cell));
            child.Stage.Wait(.5);
        }
    }

    static void Draw(ActivityPlayer child)
    {
        var board = (Mode46)child.Host.Mode!;
        while (!child.Host.IsLevelCompleted)
        {
            child.Stage.Until(() => !board.Drawing._blockDrawing, 15, "that the child may draw");
            Stroke(child, board._currentSelectedPath.Select(cell => board._gridOfUserPattern[cell].Object));
        }
    }

    static void Search(ActivityPlayer child)
    {
        var drag = ((Mode48)child.Host.Mode!).Drag;
        while (!child.Host.IsLevelCompleted)
        {
            child.Stage.Until(() => drag.Target != null || child.Host.IsLevelCompleted, 12, "the next target");
            if (drag.Target != null) Stroke(child, drag.Target.Select(cell => cell.Object));
        }
    }

    static void Stroke(ActivityPlayer child, IEnumerable<SceneObject> way)
    {
        child.Stage.Press(way.First().CanvasPosition);
        foreach (var next in way.Skip(1)) child.Stage.Move(next.CanvasPosition, .15);
        child.Stage.Release();
        child.Stage.Wait(1);
    }

    static void Colour(ActivityPlayer child)
    {
        var board = (ColouringBoard)child.Host.Mode!;
        foreach (var thing in board.Things.Where(thing => !thing.isFilled))
            foreach (Component target in new Component[] { board.swatchPanel.GetInChildren<SelectionSwatch>().First(swatch => swatch.swatchColor == thing.Wanted), thing })
            {
                child.Stage.Press(target.Object.CanvasMiddle);
                child.Stage.Release();
                child.Stage.Wait(.7);
            }
    }
}
