namespace Pemko.Game.Catalogue.Choosing;

/// <summary>What the boards of a mode ask of their pictures.</summary>
/// <param name="Count">How many pictures; 0: as many as the layout has, or six.</param>
/// <param name="TakesRecent">Shows pictures again that other modes showed lately, because its own rule leaves few to choose from.</param>
/// <param name="Accepts">Whether a picture fits those that were taken before it; none: every picture fits.</param>
sealed record PictureRule(int Count, bool TakesRecent = false, Func<PictureDraw, string, bool>? Accepts = null)
{
    static readonly PictureRule usual = new(4), single = new(1);

    static readonly Dictionary<int, PictureRule> rules = new()
    {
        [2] = single,
        [5] = new(2),
        [6] = new(0, Accepts: Fitting.CanBeHalved),
        [7] = single,
        [9] = single,
        [12] = new(5),
        [13] = new(5, Accepts: Fitting.HasNewShape),
        [14] = new(0, Accepts: Fitting.HasNewPiece),
        [15] = new(4, TakesRecent: true, Fitting.HasNewColour),
        [16] = new(0, TakesRecent: true, Fitting.FitsThreeColours),
        [17] = new(0),
        [18] = new(0, Accepts: Fitting.HasUsableCategory),
        [20] = single,
        [21] = single,
        [23] = new(0, Accepts: Fitting.HasNameInThisLanguage),
        [25] = single,
        [26] = new(0),
        [28] = single,
    };

    public static PictureRule Of(int mode) => rules.GetValueOrDefault(mode, usual);

    public int CountFor(int layoutCount) => Count > 0 ? Count : layoutCount > 0 ? layoutCount : 6;
}
