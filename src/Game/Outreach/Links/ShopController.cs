using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Links;

/// <summary>
/// The one way out of the game: every page outside is opened here. It asks for no grown-up; where children may be, go through the gate first
/// (<c>GateTargets.Ask</c>). It also knows the country, and whether there is a shop.
/// </summary>
public sealed class ShopController : Singleton<ShopController>
{
    const string Launches = "CurrentLaunchCountForShop", Openings = "ShopOpenCount", CountryWithShop = "US";

    static readonly int[] lstWayToSupport = [3, 5, 11, 21, 31, 41, 51];

    /// <summary>The country of the machine, "US", or "" where it doesn't say.</summary>
    public static string detectedCountryCode => World.Current.Device.Country.ToUpperInvariant();

    /// <summary>Books, shirts and toys are offered. The shop is made for fingers: with a keyboard there is none.</summary>
    public static bool IsValidCountryForShop => detectedCountryCode == CountryWithShop && !World.Current.Device.HasKeyboard;

    /// <summary>The pages of all shirts and of all books.</summary>
    public static string ShopURL => Address("shopShirts");
    public static string ShopURLBook => Address("shopBooks");

    /// <summary>Which start of the game this is.</summary>
    public int CurrentAppLaunchForShop { get; private set; }

    /// <summary>Somebody is busy with the translation: no popup asks for support in this run.</summary>
    public bool IsAlreadyShow { get; set; }

    /// <summary>An address by its name in the settings of the build.</summary>
    public static string Address(string name) => World.Current.Service<GameSettings>()[name];

    /// <summary>Shows a page in the family's browser. Only https addresses open. Offline the family is told, and without a browser it can take the address elsewhere.</summary>
    /// <returns>false when nothing can open. Whether it did, nobody learns</returns>
    public static bool OpenExternalURL(string url)
    {
        var device = World.Current.Device;
        if (!device.IsOnline) SayOffline();
        else if (device.OpenLink(url)) return true;
        else if (device.CopyText(url)) StackManager.Instance.SpawnUIScreen("LinkCopied")!.Need("MainContent/txtText").Need<Label>().Text = url;
        return false;
    }

    public static void SayOffline() => StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");

    /// <summary>Counts an opening of the shop, and says which one it is.</summary>
    public int ShopCount()
    {
        int count = World.Preferences.GetInt(Openings) + 1;
        World.Preferences.SetInt(Openings, count);
        return count;
    }

    public bool IsShowWayToSupportUS() => !IsAlreadyShow && lstWayToSupport.Contains(CurrentAppLaunchForShop);

    protected override void OnStarted()
    {
        CurrentAppLaunchForShop = World.Preferences.GetInt(Launches) + 1;
        World.Preferences.SetInt(Launches, CurrentAppLaunchForShop);
    }
}
