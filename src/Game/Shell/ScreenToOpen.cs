namespace Pemko.Game.Shell;

/// <summary>Which screen the grown-up gate opens within the shop and the parents' area.</summary>
public enum ScreenToOpen
{
    SettingScreen, MoreApps, WhyItsFree, OurStoryHelp, SelectLangugage, OtherScreen, ShopScreen, certificate, certificateFullScreen, worksheet,
    HomeYoutube, Home, SelectNumber, ShopStore, ShopStoreBook, PlayStore, WoodenToyStore,
}
