using System.Numerics;

namespace Pemko.Game.Catalogue.Layouts;

/// <summary>One way to lay out a board. The record is shared: what a mode changes in it lasts for the run.</summary>
public sealed class ModeImageLayoutData
{
    public LayoutType layoutType { get; set; }

    /// <summary>Pictures on the board.</summary>
    public int imageCount { get; set; }

    /// <summary>Empty when the mode sizes its pictures itself.</summary>
    public List<Vector2> imageSizeList { get; set; } = [];
}
