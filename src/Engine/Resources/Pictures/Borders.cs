namespace Pemko.Engine.Resources.Pictures;

/// <summary>How much of a picture, in its own units, keeps its size on each side when the picture is stretched.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom)
{
    public bool IsNone => this == default;
}
