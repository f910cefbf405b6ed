using Pemko.Game.Home;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;

namespace Pemko.Game.Outreach.Shop;

/// <summary>The friends' apps and films on one page, and shirts and books where they are sold.</summary>
public sealed class PemkoFriendsMainScreen : Component
{
    /// <summary>Stands above the films.</summary>
    public Label _Youtubetxt { get; set; } = null!;
    public SceneObject ShopContent { get; set; } = null!;

    protected override void OnEnabled()
    {
        _Youtubetxt.setTextWithID(LocaleManager.InEnglish ? "txtWatchUsYouTube1" : "txtWatchUsYouTube");
        ShopContent.Active = ShopController.IsValidCountryForShop;
        MainScreen.Instance?.SetBadgeAnimation();
    }
}
