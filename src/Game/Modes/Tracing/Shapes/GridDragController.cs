using System.Numerics;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>
/// One finger takes forms along the row or the column in which it began. On its way back it lets go of them; off the line it loses them all. As soon as it holds
/// the target, from its first form to its last, that is found.
/// </summary>
public sealed class GridDragController : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>A quick finger is followed in steps of this length, so that it skips no form.</summary>
    const float Step = 14;

    readonly List<CellController> selectedCells = [];
    PointerData? finger;
    Vector2 last;
    bool isMatched;

    public ShapeGridManager Grid { get; set; } = null!;

    /// <summary>None: nothing can be taken now.</summary>
    public CellController[]? Target { get; set; }

    public IReadOnlyList<CellController> Chain => selectedCells;

    public event Action? Began;
    public event Action<CellController>? Taken;
    public event Action? TakenBack;

    /// <summary>With the forms that were lost.</summary>
    public event Action<IReadOnlyList<CellController>>? Lost;

    public event Action? Matched;

    /// <summary>The finger lifted and had found nothing.</summary>
    public event Action? Missed;

    public void OnDragPossible(PointerData pointer) => pointer.DragsAtOnce = true;

    public void OnPointerDown(PointerData pointer)
    {
        if (Target == null || finger != null) return;
        (finger, last, isMatched) = (pointer, pointer.CanvasPosition, false);
        if (Grid.At(last) is not { } first) return;
        Began?.Invoke();
        Take(first);
    }

    public void OnBeginDrag(PointerData pointer) => OnDrag(pointer);

    public void OnDrag(PointerData pointer)
    {
        if (pointer != finger) return;
        var (from, to) = (last, pointer.CanvasPosition);
        last = to;
        int steps = (int)(Vector2.Distance(from, to) / Step) + 1;
        for (int i = 1; i <= steps && selectedCells.Count > 0; i++)
            if (Grid.At(Vector2.Lerp(from, to, i / (float)steps)) is { } cell) MoveTo(cell);
    }

    public void OnEndDrag(PointerData pointer) => OnPointerUp(pointer);

    public void OnPointerUp(PointerData pointer)
    {
        if (pointer != finger) return;
        finger = null;
        if (isMatched) return;
        ClearAllSelectionAsWrong();
        Missed?.Invoke();
    }

    void MoveTo(CellController cell)
    {
        if (selectedCells.Count > 1 && cell == selectedCells[^2]) TakeBack();
        else if (selectedCells.Contains(cell)) return;
        else if (IsOnLine(cell)) Take(cell);
        else ClearAllSelectionAsWrong();
    }

    /// <summary>The second form decides whether it is a row or a column.</summary>
    bool IsOnLine(CellController cell)
    {
        var start = selectedCells[0];
        bool isRow = selectedCells.TrueForAll(other => other.Row == start.Row), isColumn = selectedCells.TrueForAll(other => other.Column == start.Column);
        return isRow && cell.Row == start.Row || isColumn && cell.Column == start.Column;
    }

    void Take(CellController cell)
    {
        selectedCells.Add(cell);
        cell.PlayAnimation("Select");
        Taken?.Invoke(cell);
        if (Target == null || !selectedCells.SequenceEqual(Target)) return;
        (isMatched, Target) = (true, null);
        selectedCells.Clear();
        Matched?.Invoke();
    }

    void TakeBack()
    {
        selectedCells[^1].PlayAnimation("Deselect");
        selectedCells.RemoveAt(selectedCells.Count - 1);
        TakenBack?.Invoke();
    }

    void ClearAllSelectionAsWrong()
    {
        if (selectedCells.Count == 0) return;
        CellController[] lost = [.. selectedCells];
        selectedCells.Clear();
        foreach (var cell in lost) cell.PlayAnimation("Wrong");
        Lost?.Invoke(lost);
    }
}
