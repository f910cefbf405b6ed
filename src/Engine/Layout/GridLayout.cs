using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>Children in cells of one size, row by row, or column by column when only the number of rows is fixed.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);

    /// <summary>Between two cells; they overlap when it is negative.</summary>
    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>0: as many as the width holds.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>0: as many as are needed. Counts when no number of columns is given.</summary>
    public int Rows { get; set => Set(ref field, value); }

    /// <summary>Where the first child stands.</summary>
    public Corner StartCorner { get; set => Set(ref field, value); }

    bool IsByColumns => Columns <= 0 && Rows > 0;

    private protected override Vector2 MeasureContent(List<SceneObject> children, float width)
    {
        int count = children.Count;
        int inLine = Columns > 0 ? Columns : Rows > 0 ? Rows : width > 0 ? Fitting(width) : (int)MathF.Ceiling(MathF.Sqrt(count));
        return SizeOf(Extent(count, inLine));
    }

    private protected override void Place(List<SceneObject> children)
    {
        int inLine = Columns > 0 ? Columns : Rows > 0 ? Rows : Fitting(Inside.X);
        var extent = Extent(children.Count, inLine);
        var start = (Inside - SizeOf(extent)) * Alignment.Share();
        for (int i = 0; i < children.Count; i++)
        {
            var (x, y) = IsByColumns ? (i / inLine, i % inLine) : (i % inLine, i / inLine);
            if (StartCorner is Corner.UpperRight or Corner.LowerRight) x = (int)extent.X - 1 - x;
            if (StartCorner is Corner.LowerLeft or Corner.LowerRight) y = (int)extent.Y - 1 - y;
            Put(children[i], start + new Vector2(x, y) * (CellSize + Spacing), CellSize);
        }
    }

    int Fitting(float width)
    {
        float step = CellSize.X + Spacing.X;
        return step > 0 ? Math.Max(1, (int)((width + Spacing.X + .001f) / step)) : 1;
    }

    /// <summary>The number of columns and rows that are in use.</summary>
    Vector2 Extent(int count, int inLine)
    {
        if (count == 0) return Vector2.Zero;
        int across = Math.Min(count, inLine), lines = (count + inLine - 1) / inLine;
        return IsByColumns ? new(lines, across) : new(across, lines);
    }

    Vector2 SizeOf(Vector2 extent) => extent == Vector2.Zero ? extent : extent * (CellSize + Spacing) - Spacing;
}

public enum Corner { UpperLeft, UpperRight, LowerLeft, LowerRight }
