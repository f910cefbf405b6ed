namespace Pemko.Engine.Drawing;

/// <summary>How much of a picture shows when it is only partly filled.</summary>
public enum Fill
{
    Whole,
    Horizontal,
    Vertical,

    /// <summary>Like the hand of a clock around the middle.</summary>
    Radial,
}

public enum Side
{
    Bottom,
    Right,
    Top,
    Left,
}
