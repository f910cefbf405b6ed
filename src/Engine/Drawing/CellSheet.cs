using System.Numerics;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>A picture of square cells, each with a colour and perhaps a short text in it, drawn as one however many there are.</summary>
public sealed class CellSheet : Graphic
{
    /// <summary>Without lines, neighbours overlap a little: smoothed edges side by side would let the ground shine through.</summary>
    const float Overlap = .4f;

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Dictionary<string, TextLayout> texts = [];
    SKRect textBox;
    int fontVersion;

    /// <summary>Row by row, the lowest first. Some may be none.</summary>
    public Cell?[,] Cells { get; set; } = new Cell?[0, 0];

    public Color LineColor { get; set; } = Color.Parse("#d9c9ad");

    /// <summary>Around every cell; 0 for none.</summary>
    public float LineWidth { get; set; } = .7f;

    /// <summary>Height of the texts, as a part of the cell's.</summary>
    public float TextSize { get; set; } = .58f;

    public float CellSize => Rows == 0 ? 0 : MathF.Min(Object.Size.X / Columns, Object.Size.Y / Rows);

    int Rows => Cells.GetLength(0);
    int Columns => Cells.GetLength(1);

    /// <summary>Column and row of a point, in the object's units from its pivot. They may lie outside of the sheet.</summary>
    public (int Column, int Row) PlaceOf(Vector2 local)
    {
        var place = (local - Corner) / CellSize;
        return ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
    }

    /// <summary>The middle of a cell, in the object's units from its pivot.</summary>
    public Vector2 MiddleOf(int column, int row) => Corner + new Vector2(column + .5f, row + .5f) * CellSize;

    Vector2 Corner => Object.LowerLeft + (Object.Size - new Vector2(Columns, Rows) * CellSize) / 2;

    protected internal override void Draw(in Painter painter)
    {
        if (Rows == 0 || CellSize <= 0) return;
        PrepareTexts();
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
                if (Cells[row, column] is { } cell) Draw(painter, cell, MiddleOf(column, row));
    }

    protected internal override void Describe(ref Appearance look)
    {
        look.Area = SKRect.Inflate(look.Area, LineWidth + Overlap, LineWidth + Overlap);
        look.Add(World.Fonts.Version);
        look.Add((Rows, Columns));
        look.Add(LineColor);
        look.Add(new Vector2(LineWidth, TextSize));
        foreach (var cell in Cells)
        {
            look.Add(cell?.Text);
            if (cell == null) continue;
            look.Add(cell.Ground);
            look.Add(cell.Color);
            look.Add(cell.TextColor);
            look.Add(cell.Size);
        }
    }

    void Draw(in Painter painter, Cell cell, Vector2 middle)
    {
        var place = SKRect.Create(middle.X - CellSize / 2, -middle.Y - CellSize / 2, CellSize, CellSize);
        if (LineWidth > 0) Fill(painter, SKRect.Inflate(place, LineWidth / 2, LineWidth / 2), LineColor);
        place.Inflate(LineWidth > 0 ? new(-LineWidth / 2, -LineWidth / 2) : new SKSize(Overlap, Overlap));
        if (cell.Ground.A > 0) Fill(painter, place, cell.Ground);
        float shrunk = CellSize * (1 - cell.Size) / 2;
        if (cell.Color.A > 0 && cell.Size > 0) Fill(painter, SKRect.Inflate(place, -shrunk, -shrunk), cell.Color);
        if (cell.Text != "") TextOf(cell.Text).Draw(painter.Canvas, middle.X - CellSize / 2, -middle.Y - CellSize / 2, new(cell.TextColor) { Opacity = painter.Opacity });
    }

    void Fill(in Painter painter, SKRect place, Color color)
    {
        paint.ColorF = color.WithAlpha(color.A * painter.Opacity).ToSkia();
        painter.Canvas.DrawRect(place, paint);
    }

    TextLayout TextOf(string text)
    {
        if (texts.TryGetValue(text, out var known)) return known;
        return texts[text] = new(World.Fonts, text, new TextStyle { Size = CellSize * TextSize }, textBox.Size);
    }

    /// <summary>A few different texts stand in hundreds of cells.</summary>
    void PrepareTexts()
    {
        if (textBox.Width == CellSize && fontVersion == World.Fonts.Version) return;
        Forget();
        (textBox, fontVersion) = (SKRect.Create(CellSize, CellSize), World.Fonts.Version);
    }

    void Forget()
    {
        foreach (var text in texts.Values) text.Dispose();
        texts.Clear();
    }

    protected override void OnDestroyed()
    {
        Forget();
        paint.Dispose();
    }
}
