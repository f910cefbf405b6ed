namespace Pemko.Game.Shell;

/// <summary>What the grown-up gate opens after a right answer.</summary>
public enum NEXTOPEN_PARENTSHARESCREEN
{
    SettingScreen, NativeShare, otherScreen, MoreApps, WhyItsFree, OurStory, OurStoryHelp, ShopScreen, SelectLangugage,
    GamePlayShareContent_Delete, GamePlayShareContent_Share, GamePlayShareContent_Print, ArtGalleryDisplayImage_Share, ArtGalleryDisplayImage_Print,
    Home, HomeYoutube, VisibleMode, NewShopstore, Playstore, feedback, youtube, HomeYoutubeVideo, WoodenToyStore, AboutUsNativeReview,
}
