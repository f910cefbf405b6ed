using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Game.Family;
using Pemko.Game.Modes.Tracing.Pixels;

namespace Pemko.Game.Tests.Modes.Tracing;

public class PixelTests
{
    [Fact]
    public void A_picture_is_painted_colour_by_colour()
    {
        using var child = new ActivityPlayer(45);
        var board = (PixelManager)child.Host.Mode!;
        var sheet = board._pixelAnswerBoard;
        child.Stage.Wait(3);
        Assert.True(board._handHelp.Active);

        while (board.Selected is { } swatch)
        {
            var cells = CellsOf(board, swatch.ID);
            var other = CellsOf(board, swatch.ID + 1);
            if (other.Count > 0)
            {
                Tap(child, At(sheet, other[0]));            // belongs to another colour
                Assert.Equal(Color.Clear, sheet.Cells[other[0].Row, other[0].Column]!.Color);
            }
            foreach (var cell in cells) Tap(child, At(sheet, cell));
            Assert.All(cells, cell => Assert.Equal("", sheet.Cells[cell.Row, cell.Column]!.Text));
            child.Stage.Wait(.5);
        }

        child.Stage.Wait(1);
        Assert.True(child.Host.IsLevelCompleted);
        Assert.Equal("1", MultiUserController.Instance.GetCurrentChildValueString("ModeHelp_45"));
        Assert.Equal(board.QuestionTexture, MultiUserController.Instance.GetCurrentChildValueString("Mode45_UsedObjects"));
        child.Stage.Wait(9);
        Assert.All(sheet.Cells.Cast<Cell?>().OfType<Cell>(), cell => Assert.Equal(1, cell.Color.A));
    }

    /// <summary>A quick finger skips no cell; but when its colour is used up, it doesn't go on with the next one before it has lifted.</summary>
    [Fact]
    public void A_stroke_paints_with_one_colour()
    {
        using var child = new ActivityPlayer(45);
        var board = (PixelManager)child.Host.Mode!;
        var sheet = board._pixelAnswerBoard;
        var (width, height) = (sheet.Cells.GetLength(1), sheet.Cells.GetLength(0));
        int first = board.Selected!.ID;

        child.Stage.Press(board.Selected.Object.CanvasMiddle);      // carried from its pot
        child.Stage.Move(At(sheet, (0, height - 1)), .2);
        for (int row = height - 1; row >= 0; row--)
        {
            child.Stage.Move(At(sheet, (0, row)));
            child.Stage.Wait(.02);
            child.Stage.Move(At(sheet, (width - 1, row)));
            child.Stage.Wait(.02);
        }
        Assert.Empty(CellsOf(board, first));
        child.Stage.Wait(.5);
        int next = board.Selected!.ID, left = CellsOf(board, next).Count;
        child.Stage.Move(At(sheet, CellsOf(board, next)[0]));
        child.Stage.Wait(.1);
        Assert.Equal(left, CellsOf(board, next).Count);

        child.Stage.Release();
        Tap(child, At(sheet, CellsOf(board, next)[0]));
        Assert.Equal(left - 1, CellsOf(board, next).Count);
    }

    /// <summary>Who paints by eye sees no number on either sheet; what is painted stays without.</summary>
    [Fact]
    public void Numbers_can_be_hidden()
    {
        using var child = new ActivityPlayer(45);
        var board = (PixelManager)child.Host.Mode!;
        var (model, sheet) = (board._pixelQuestionBoard, board._pixelAnswerBoard);
        int all = NumbersOn(model);
        Assert.Equal(all, NumbersOn(sheet));
        Tap(child, At(sheet, CellsOf(board, board.Selected!.ID)[0]));

        child.Stage.Tap("NumberButton");
        Assert.Equal((0, 0), (NumbersOn(model), NumbersOn(sheet)));
        child.Stage.Tap("NumberButton");
        Assert.Equal((all, all - 1), (NumbersOn(model), NumbersOn(sheet)));

        static int NumbersOn(CellSheet sheet) => sheet.Cells.Cast<Cell?>().Count(cell => cell is { Text: not "" });
    }

    internal static void Tap(ActivityPlayer child, Vector2 place)
    {
        child.Stage.Press(place);
        child.Stage.Release();
        child.Stage.Wait(.05);
    }

    /// <summary>What is still to be painted in a colour.</summary>
    internal static List<(int Column, int Row)> CellsOf(PixelManager board, int number)
    {
        var cells = board._pixelAnswerBoard.Cells;
        return [.. from row in Enumerable.Range(0, cells.GetLength(0)) from column in Enumerable.Range(0, cells.GetLength(1))
            where cells[row, column]?.Text == $"{number}" select (column, row)];
    }

    internal static Vector2 At(CellSheet sheet, (int Column, int Row) cell) => Vector2.Transform(sheet.MiddleOf(cell.Column, cell.Row), sheet.Object.ToCanvas);
}
