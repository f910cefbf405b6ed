namespace Pemko.Game.Garden.Board;

/// <summary>The colours of the drawing board. A pencil bears the name of its own.</summary>
public enum PaintColor
{
    Red,
    SkyBlue,
    Green,
    Yellow,
    Purple,
    Black,
    White,
    Orange,
    Pink,
    Brown,
    Gray,
    Blue,
}
