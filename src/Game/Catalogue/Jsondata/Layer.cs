using System.Numerics;

namespace Pemko.Game.Catalogue.Jsondata;

/// <summary>One part of a layered drawing.</summary>
public sealed class Layer
{
    /// <summary>Where parts matter: a prefix, the part's id and the number of its copy, joined with "_".</summary>
    public string name { get; set; } = "";

    /// <summary>Left, top, right, bottom, counted downwards from the drawing's upper left corner.</summary>
    public int[] rect { get; set; } = new int[4];
    public int parentIndex { get; set; }
    public string color { get; set; } = "";

    public string PartId => Part(1);
    public string duplicateId => Part(2);

    /// <summary>The middle of the part, seen from the middle of the drawing and upwards, as the scene counts. On whole units, or its edges would blur.</summary>
    public Vector2 CentreIn(DocumentSize drawing) => new((rect[0] + rect[2]) / 2 - drawing.x / 2, drawing.y / 2 - (rect[1] + rect[3]) / 2);

    string Part(int index) => name.Split('_') is { Length: 3 } parts ? parts[index] : "";
}
