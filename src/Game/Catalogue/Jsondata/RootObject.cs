namespace Pemko.Game.Catalogue.Jsondata;

/// <summary>Where the parts of a layered drawing sit.</summary>
public sealed class RootObject
{
    public DocumentSize documentSize { get; set; } = new();
    public Layer[] layers { get; set; } = [];
}
