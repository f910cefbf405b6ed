namespace Pemko.Game.Catalogue;

/// <summary>A child's walk through the pictures of one mode.</summary>
public sealed class Modedetails
{
    public Modedetails() { }

    public Modedetails(int modeId, int currentImgIndex, List<string> imageidList) =>
        (ModeId, CurrentImgIndex, ImageidList) = (modeId, currentImgIndex, imageidList);

    public int ModeId { get; set; }

    /// <summary>The place in the list from which the next board looks on.</summary>
    public int CurrentImgIndex { get; set; }

    /// <summary>The mode's pictures in the order in which they come.</summary>
    public List<string> ImageidList { get; set; } = [];
}
