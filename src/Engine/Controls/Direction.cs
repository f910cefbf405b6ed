namespace Pemko.Engine.Controls;

public enum Direction { Left, Right, Up, Down }
