namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>Finds the ways from one balloon to another in a square grid, from neighbour to neighbour, each balloon once.</summary>
public sealed class PathGenerate(int size)
{
    /// <summary>Straight on before aslant: it decides which of several ways becomes the pattern.</summary>
    static readonly (int X, int Y)[] moves = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (-1, -1), (1, -1), (-1, 1)];

    /// <summary>The shortest ones first.</summary>
    public List<(int X, int Y)[]> GeneratePathsFromStartToEnd((int X, int Y) start, (int X, int Y) end)
    {
        var found = new List<(int, int)[]>();
        var open = new Queue<(int X, int Y)[]>([[start]]);
        while (open.TryDequeue(out var path))
        {
            if (path[^1] == end) found.Add(path);
            else
                foreach (var (x, y) in moves)
                    if ((X: path[^1].X + x, Y: path[^1].Y + y) is var next && IsValidMove(next, path)) open.Enqueue([.. path, next]);
        }
        return found;
    }

    /// <summary>The pattern from one balloon to another over this many balloons, or none.</summary>
    public (int X, int Y)[]? SelectUniqueVertexPaths((int X, int Y) start, (int X, int Y) end, int length) =>
        GeneratePathsFromStartToEnd(start, end).Find(path => path.Length == length);

    bool IsValidMove((int X, int Y) cell, (int X, int Y)[] path) =>
        cell.X >= 0 && cell.Y >= 0 && cell.X < size && cell.Y < size && !path.Contains(cell);
}
