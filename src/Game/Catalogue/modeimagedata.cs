namespace Pemko.Game.Catalogue;

#pragma warning disable CS8981 // the name is the data's own

/// <summary>The piece that is cut out of a picture of the outline board.</summary>
public sealed record modeimagedata(string shapeid, string imageId = "");
