namespace Pemko.Game.Catalogue.Jsondata;

/// <summary>Width and height of the drawing.</summary>
public sealed class DocumentSize
{
    public int x { get; set; }
    public int y { get; set; }
}
