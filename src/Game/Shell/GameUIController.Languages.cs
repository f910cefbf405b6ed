namespace Pemko.Game.Shell;

public sealed partial class GameUIController
{
    static readonly string[] withoutMainStory = ["TE", "KK", "KN", "MY", "ML", "YO", "SI", "SO", "SQ"];
    static readonly string[] withoutAdultMessage = ["BG", "KK", "ET", "EU", "MAI", "VI", "IN", "SL", "SQ", "IW", "OD"];
    static readonly string[] withShortStory = ["TE", "KK", "KN", "MY", "ML", "YO", "SI", "SO", "SQ", "IW"];
    static readonly string[] likeHindi = ["BHO", "TA", "TE", "KN", "BN", "MAI", "PA", "MR", "NE", "ML", "GU", "HI", "OD"];
    static readonly string[] withFullStory = ["FR", "EN", "ES", "DE", "PT", "RU"];
    static readonly string[] withoutInspiringText = ["BHO", "TA", "TE", "KN", "AF", "MAI", "HAU", "NE", "JV", "ML", "VI", "SK", "SO", "SQ", "UZ", "LT", "OD"];
    static readonly string[] withInspiringTextBelow = ["FA", "IW", "UR", "AR", "TH"];

    public bool IsMainScreenOurstoryEnable => !IsOneOf(withoutMainStory);
    public bool IsMessageForAdultsEnable => !IsOneOf(withoutAdultMessage);
    public bool IsFullContentOurStory => IsOneOf(withFullStory);
    public bool IsShortStoryContent => IsOneOf(withShortStory);
    public bool IsInspringTextAvailable => !IsOneOf(withoutInspiringText);

    public bool IsHindiLikeLanguage() => IsOneOf(likeHindi);

    /// <summary>The inspiring text goes below.</summary>
    public bool InspireTextBottom() => IsOneOf(withInspiringTextBelow);

    static bool IsOneOf(string[] codes) => codes.Contains(ConstantData.GetCurrentLocaleCode.ToUpperInvariant());
}
