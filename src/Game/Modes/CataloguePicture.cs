using System.Numerics;

namespace Pemko.Game.Modes;

/// <summary>All pictures of the catalogue have one size.</summary>
static class CataloguePicture
{
    internal static readonly Vector2 Size = new(260, 220);

    /// <summary>The lower edge of a card is no room for its picture.</summary>
    const float CardEdge = 11;

    /// <summary>The size at which a picture fills a card.</summary>
    /// <param name="filled">The part of the card that it takes.</param>
    internal static Vector2 Fit(Vector2 card, float filled = .88f)
    {
        var fits = (card - new Vector2(0, CardEdge)) / Size;
        return Size * Math.Min(fits.X, fits.Y) * filled;
    }

    /// <summary>The middle of what is drawn in one half, seen from the middle of the picture, in parts of its size.</summary>
    /// <param name="side">Where the half lies: -1,0 is left.</param>
    internal static Vector2 MiddleOfHalf(string picture, Vector2 side)
    {
        var (whole, half, middle) = (new Vector2(.5f), new Vector2(.5f) - Vector2.Abs(side) / 4, side / 4);
        return World.Current.Pictures.Find(picture)?.MiddleOfDrawn(whole + middle - half, whole + middle + half) - whole ?? middle;
    }
}
