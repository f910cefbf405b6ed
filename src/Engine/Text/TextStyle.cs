using Pemko.Engine.Layout;

namespace Pemko.Engine.Text;

/// <summary>All that decides where letters stand. Colours are in <see cref="TextLook"/> and may change every frame.</summary>
public readonly record struct TextStyle()
{
    /// <summary>A font's name; empty for the font of the game's language.</summary>
    public string Font { get; init; } = "";

    /// <summary>Whose rules hold, by its code; empty for the game's language.</summary>
    public string Language { get; init; } = "";

    public float Size { get; init; } = 24;

    /// <summary>Instead of <see cref="Size"/>, takes the largest one between two bounds at which the text fits its box without cutting a word.</summary>
    public bool BestFit { get; init; }

    public float MinSize { get; init; } = 18;

    /// <summary>0: not larger than <see cref="Size"/>.</summary>
    public float MaxSize { get; init; }

    /// <summary>With best fit: shrinks to the smallest size before it takes a second line.</summary>
    public bool KeepOneLine { get; init; }

    public float LineSpacing { get; init; } = 1;

    public Alignment Alignment { get; init; } = Alignment.MiddleCenter;

    public bool Capitals { get; init; }

    /// <summary>Somebody is writing it: tags are letters like all others, and a line that was only begun counts.</summary>
    public bool AsTyped { get; init; }

    public TextDirection Direction { get; init; }
}
