using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Film;

/// <summary>Stands on a button that opens our story: as a film where the family's language has it, else as pages to read.</summary>
public sealed class OpensStory : FollowsLanguage
{
    protected override void Follow(Locale language)
    {
        bool hasFilm = MultiUserController.IsOurstoryVideoEnable;
        Object.Need<OpensScreen>().Screen = hasFilm ? "OurStory_Video" : "AboutUs_Popup";
        Object.Need("Text").Need<Label>().setTextWithID(hasFilm ? "txtWatch" : "txtRead");
    }
}
