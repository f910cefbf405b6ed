using Pemko.Game.Localisation;

namespace Pemko.Game.Home.Welcome;

/// <summary>The founder's name as it stands below a letter.</summary>
public sealed class Signature : FollowsLanguage
{
    protected override void Follow(Locale language) => Object.Need<Label>().Text = "-" + LocalizationExtention.GetTextFromID("txt_messagefromrulo1");
}
