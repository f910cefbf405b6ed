namespace Pemko.Game.Catalogue;

/// <summary>One picture of the catalogue. An empty text or "none" means that it has no such value.</summary>
public sealed class ImgaeDetails_1
{
    public ImgaeDetails_1() { }

    public ImgaeDetails_1(int currentIndex, string imageId, string imageName, string categoryName, string colorName, string shape, string longObjVariation, string imageCutLayout) =>
        (this.currentIndex, ImageId, ImageName, CategoryName, ColorName, this.shape, this.longObjVariation, this.imageCutLayout)
            = (currentIndex, imageId, imageName, categoryName, colorName, shape, longObjVariation, imageCutLayout);

    public int currentIndex { get; set; }

    /// <summary>Also the name of its picture file.</summary>
    public string ImageId { get; set; } = "";
    public string ImageName { get; set; } = "";
    public string CategoryName { get; set; } = "";
    public string ColorName { get; set; } = "";

    /// <summary>Numbers of the pieces that can be cut out of it, the best first: "2_1_3".</summary>
    public string shape { get; set; } = "";
    public string longObjVariation { get; set; } = "";
    public string imageCutLayout { get; set; } = "";
}
