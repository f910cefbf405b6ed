using Pemko.Game.Localisation;

namespace Pemko.Game.Outreach.Film;

/// <summary>How much of the makers' story there is in the present language, and how its texts are laid out.</summary>
public static class StoryLanguages
{
    static readonly string[] withoutMainStory = ["TE", "KK", "KN", "MY", "ML", "YO", "SI", "SO", "SQ"];
    static readonly string[] withoutAdultMessage = ["BG", "KK", "ET", "EU", "MAI", "VI", "IN", "SL", "SQ", "IW", "OD"];
    static readonly string[] withShortStory = ["TE", "KK", "KN", "MY", "ML", "YO", "SI", "SO", "SQ", "IW"];
    static readonly string[] withShortFilm = ["TE", "KK", "KN", "MY", "ML", "YO", "SI", "IN", "SO", "SL", "IW"];
    static readonly string[] likeHindi = ["BHO", "TA", "TE", "KN", "BN", "MAI", "PA", "MR", "NE", "ML", "GU", "HI", "OD"];
    static readonly string[] withFullStory = ["FR", "EN", "ES", "DE", "PT", "RU"];
    static readonly string[] withoutInspiringText = ["BHO", "TA", "TE", "KN", "AF", "MAI", "HAU", "NE", "JV", "ML", "VI", "SK", "SO", "SQ", "UZ", "LT", "OD"];
    static readonly string[] withInspiringTextBelow = ["FA", "IW", "UR", "AR", "TH"];

    public static bool IsMainScreenOurstoryEnable => !IsOneOf(withoutMainStory);
    public static bool IsMessageForAdultsEnable => !IsOneOf(withoutAdultMessage);
    public static bool IsFullContentOurStory => IsOneOf(withFullStory);
    public static bool IsShortStoryContent => IsOneOf(withShortStory);
    public static bool isShortOurStory => IsOneOf(withShortFilm);
    public static bool IsShortContent => LocaleManager.CurrentCode is "KN" or "ML" or "TE";
    public static bool IsInspringTextAvailable => !IsOneOf(withoutInspiringText);

    public static bool IsHindiLikeLanguage => IsOneOf(likeHindi);

    /// <summary>The inspiring text goes below.</summary>
    public static bool InspireTextBottom => IsOneOf(withInspiringTextBelow);

    static bool IsOneOf(string[] codes) => codes.Contains(LocaleManager.CurrentCode.ToUpperInvariant());
}
