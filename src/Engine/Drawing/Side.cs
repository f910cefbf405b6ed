namespace Pemko.Engine.Drawing;

public enum Side
{
    Bottom,
    Right,
    Top,
    Left,
}
