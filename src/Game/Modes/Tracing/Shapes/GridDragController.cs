using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>
/// The finger takes forms along the row or the column in which it began. On its way back it lets go of them; off the line it loses them all. As soon as it holds
/// the target, from its first form to its last, that is found. Who only taps has tried nothing.
/// </summary>
public sealed class GridDragController : OneFinger
{
    readonly List<CellController> selectedCells = [];
    bool isMatched;

    /// <summary>The forms that are taken lie in a row, or in a column. The second form decides it for as long as the finger is down.</summary>
    bool? isRow;

    public ShapeGridManager Grid { get; set; } = null!;

    /// <summary>None: nothing can be taken now.</summary>
    public CellController[]? Target { get; set; }

    public IReadOnlyList<CellController> Chain => selectedCells;

    Mode48 Board => Object.GetInParents<Mode48>()!;

    protected override bool Begin(Vector2 place)
    {
        if (!InputController.canInput || Target == null || Grid.At(place) is not { } first) return false;
        (isMatched, isRow) = (false, null);
        Board.Demonstration!.Touched();
        Take(first);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        if (selectedCells.Count > 0 && Grid.At(place) is { } cell) MoveTo(cell);
    }

    protected override void End()
    {
        if (isMatched) return;
        if (isRow == null && selectedCells.Count > 0) TakeBack();
        else ClearAllSelectionAsWrong();
        Board.OnMissed();
    }

    protected override void BreakOff()
    {
        while (selectedCells.Count > 0) TakeBack();
        if (!isMatched) Board.Demonstration!.Arm();
    }

    void MoveTo(CellController cell)
    {
        if (selectedCells.Count > 1 && cell == selectedCells[^2]) TakeBack();
        else if (selectedCells.Contains(cell)) return;
        else if (IsOnLine(cell)) Take(cell);
        else ClearAllSelectionAsWrong();
    }

    bool IsOnLine(CellController cell)
    {
        var (inRow, inColumn) = (cell.Row == selectedCells[0].Row, cell.Column == selectedCells[0].Column);
        if (inRow || inColumn) isRow ??= inRow;
        return isRow == true ? inRow : inColumn;
    }

    void Take(CellController cell)
    {
        selectedCells.Add(cell);
        cell.PlayAnimation("Select");
        Board.OnTaken();
        if (Target == null || !selectedCells.SequenceEqual(Target)) return;
        (isMatched, Target) = (true, null);
        selectedCells.Clear();
        Board.OnFound();
    }

    void TakeBack()
    {
        selectedCells[^1].PlayAnimation("Deselect");
        selectedCells.RemoveAt(selectedCells.Count - 1);
        Board.OnTakenBack();
    }

    void ClearAllSelectionAsWrong()
    {
        if (selectedCells.Count == 0) return;
        foreach (var cell in selectedCells) cell.PlayAnimation("Wrong");
        selectedCells.Clear();
        Board.OnLost();
    }
}
