namespace Pemko.Game.Modes.Making.Juice;

/// <summary>One colour of fruit, as it is used in this activity.</summary>
public sealed class ImageData39
{
    /// <summary>1 to 8: the row of the table of juices, and what its fruits and its basket have in common.</summary>
    public int ColorCode { get; init; }

    /// <summary>Its fruit, and what that is called in the voice pack.</summary>
    public string imgSelectedImage { get; init; } = "";
    public string Name { get; init; } = "";

    /// <summary>The juice and its shade.</summary>
    public Color juiceColor_1 { get; init; }
    public Color juiceColor_2 { get; init; }

    /// <summary>How many lie about, and how many of them Pemko wants.</summary>
    public int CountNumber { get; set; }
    public int TagCountNumber { get; set; }

    /// <summary>Its basket, 1 to 4; 0 while it has none.</summary>
    public int UI_Id { get; set; }

    internal string Sprite => "modebundle_39/juice/fruits/" + imgSelectedImage;
}
