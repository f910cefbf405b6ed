using Pemko.Game.Localisation;
using static Pemko.Game.Localisation.LanguageTrait;

namespace Pemko.Game.Outreach.Film;

/// <summary>How much of the makers' story there is in the present language, and how its texts are laid out.</summary>
public static class StoryLanguages
{
    public static bool IsMainScreenOurstoryEnable => !LocaleManager.Has(NoFounder);
    public static bool IsMessageForAdultsEnable => !LocaleManager.Has(NoMessage);
    public static bool IsFullContentOurStory => LocaleManager.Has(FullStory);
    public static bool IsShortStoryContent => LocaleManager.Has(ShortStory);
    public static bool isShortOurStory => LocaleManager.Has(ShortFilm);
    public static bool IsShortContent => LocaleManager.Has(ShortTexts);
    public static bool IsInspringTextAvailable => !LocaleManager.Has(NoInspiringText);
    public static bool IsHindiLikeLanguage => LocaleManager.Has(SetLikeHindi);
    public static bool InspireTextBottom => LocaleManager.Has(InspiringTextBelow);
}
