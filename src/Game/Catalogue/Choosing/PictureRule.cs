namespace Pemko.Game.Catalogue.Choosing;

/// <summary>What the boards of a mode ask of their pictures.</summary>
/// <param name="Count">How many pictures; 0: as many as the layout has, or six.</param>
/// <param name="TakesRecent">Shows pictures again that other modes showed lately, because its own rule leaves few to choose from.</param>
/// <param name="Accepts">Whether a picture fits those that were taken before it; none: every picture fits.</param>
sealed record PictureRule(int Count, bool TakesRecent = false, Func<PictureDraw, string, bool>? Accepts = null)
{
    public int CountFor(int layoutCount) => Count > 0 ? Count : layoutCount > 0 ? layoutCount : 6;
}
