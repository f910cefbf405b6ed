namespace Pemko.Game.Home;

/// <summary>The garden can't come now: there is no internet, or no room for it.</summary>
public sealed class PemkoGardenSpaaceInternetError : ErrorPopup;
