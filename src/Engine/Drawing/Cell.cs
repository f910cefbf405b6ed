namespace Pemko.Engine.Drawing;

/// <summary>A square of a <see cref="CellSheet"/>. It may change at any time.</summary>
public sealed class Cell
{
    /// <summary>Lies below the colour.</summary>
    public Color Ground { get; set; } = Color.White;

    public Color Color { get; set; } = Color.Clear;

    /// <summary>How much of the cell the colour fills, from its middle on.</summary>
    public float Size { get; set; } = 1;

    public string Text { get; set; } = "";
    public Color TextColor { get; set; } = Color.Black;
}
