using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>Forms in rows and columns, and all straight runs of three that lie in them.</summary>
public sealed class ShapeGridManager : Component
{
    const int rows = 4, columns = 5, PatternLength = 3;
    const float BetweenRows = .1f;

    static readonly Vector2 distance = new(134, 117);

    /// <summary>How far from the middle of a form a finger is still on it.</summary>
    const float Reach = 54;

    readonly CellController[,] gridCells = new CellController[rows, columns];

    public CellController cellPrefab { get; set; } = null!;

    [ResourceName("Texture")]
    public List<string> shapeSprites { get; set; } = [];

    /// <summary>For templates to bind: the board begins anew.</summary>
    public void ResetGrid() => Object.GetInParents<Mode48>()!.BeginAnew();

    /// <summary>Any form may come more than once.</summary>
    public void Fill()
    {
        foreach (var old in gridCells) old?.Object.Destroy();
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                var cell = gridCells[row, column] = cellPrefab.Object.Copy(Object).Need<CellController>();
                cell.SetShape(World.Random.AnyOf(shapeSprites), row, column);
                cell.Object.AnchoredPosition = new Vector2(column - (columns - 1) / 2f, (rows - 1) / 2f - row) * distance;
                cell.Object.Active = true;
            }
    }

    /// <summary>Row by row, from above or in any order.</summary>
    public IEnumerator<Wait> Enter(bool inOrder)
    {
        var order = Enumerable.Range(0, rows).ToList();
        if (!inOrder) order.Shuffle();
        foreach (int row in order)
        {
            for (int column = 0; column < columns; column++) gridCells[row, column].PlayAnimation("Entry");
            yield return Wait.Seconds(BetweenRows);
        }
    }

    public void ShowAll()
    {
        foreach (var cell in gridCells) cell.PlayAnimation("ForceIdle");
    }

    public CellController? At(Vector2 canvasPoint)
    {
        var place = Object.FromCanvas(canvasPoint);
        return gridCells.Cast<CellController>().FirstOrDefault(cell => Vector2.Distance(cell.Object.AnchoredPosition, place) < Reach);
    }

    /// <summary>
    /// A run that reads from left to right, or downwards. Its forms lie in this order nowhere else, whichever way a child reads, and it touches no cell of the
    /// last run, as far as there is such a one.
    /// </summary>
    public CellController[] GenerateNewPattern(IReadOnlyList<CellController> previousPattern)
    {
        var all = FindAllPossiblePatterns().ToList();
        var readings = all.SelectMany(run => new[] { Read(run), Read(run.Reverse()) }).CountBy(reading => reading).ToDictionary();
        var clear = all.FindAll(run => readings[Read(run)] == 1);
        var fresh = clear.FindAll(run => !run.Intersect(previousPattern).Any());
        return World.Random.AnyOf(fresh.Count > 0 ? fresh : clear.Count > 0 ? clear : all);
    }

    static string Read(IEnumerable<CellController> run) => string.Join(' ', run.Select(cell => cell.shapeType));

    IEnumerable<CellController[]> FindAllPossiblePatterns()
    {
        for (int row = 0; row < rows; row++)
            for (int column = 0; column <= columns - PatternLength; column++)
                yield return [.. Enumerable.Range(column, PatternLength).Select(c => gridCells[row, c])];
        for (int column = 0; column < columns; column++)
            for (int row = 0; row <= rows - PatternLength; row++)
                yield return [.. Enumerable.Range(row, PatternLength).Select(r => gridCells[r, column])];
    }
}
