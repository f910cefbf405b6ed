using Pemko.Game.Home.Boot;
using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Home;

/// <summary>
/// Counts the starts of the game and decides what the home screen shows first: on the first start the choice of a language, then a welcome for grown-ups; on
/// the second that the chosen language has arrived; else the friends introduce themselves. Screens that aren't built are passed over, so that nobody waits for them.
/// </summary>
public sealed class PreferedLangugaeController : Singleton<PreferedLangugaeController>
{
    const string Starts = "CurrentLaunchCountForInitalHelp", ShopStarts = "Shop_CurrentLaunchCountForInitalHelp";
    const string LanguageStep = "IsSystemLanguageDetectFlowShow", Welcome = "OnBoardingHelpPopup";

    /// <summary>How far the first runs have come: 1 before the welcome, 2 after it, 3 from the next start on.</summary>
    const string Stage = "AppLaunchCountForHelp";

    /// <summary>1 at the first start of all.</summary>
    public int LaunchCountForInitalHelp { get; private set; }

    /// <summary>How often the family has opened the game before. What takes turns counts on from here, or each day would begin with the same one.</summary>
    public int EarlierStarts => Math.Max(0, LaunchCountForInitalHelp - 1);

    public int Shop_LaunchCountForInitalHelp { get; private set; }

    /// <summary>Something else took the place of the friends' introduction in this run.</summary>
    public bool isCalledAnyAnimation { get; private set; }

    /// <summary>The home screen may point at the language button when it is next in front.</summary>
    public bool isAppLaunchHelpShow { get; set; } = true;

    /// <summary>A language was chosen on one of the first screens.</summary>
    public bool IsSelectLanguageFlowButtonClick { get; set; }

    Preferences Stored => World.Preferences;

    /// <summary>What this start shows.</summary>
    public void InitialHelp(bool isKeyboardHelpShowing)
    {
        if (IsChoosingFirstLanguage)
        {
            isCalledAnyAnimation = true;
            StartRoutine(SystemLanguageDetectFlow(isKeyboardHelpShowing));
        }
        else if (WasJustWelcomed)
        {
            if (MainScreen.Instance?.IsShowLanguageReadyPopup() == true) Open("PreferedLangugaeDownloadedPopup");
            Stored.SetInt(Stage, 3);
        }
        else if (LaunchCountForInitalHelp == 5)
            isCalledAnyAnimation |= Stored.GetInt("AppLaunchCountForOurHelpStory") == 0 && Stored.GetInt("AppLaunchCountForOurHelpStory_Video") == 0;
        else if (KeyboardNavigationController.isKeyBoardNavigation && MainScreenNavigation.Instance is { } keys)
            CallAfter(.6f, keys.MainMenuSelectFirstSelectable);
        if (!isCalledAnyAnimation) CallAfter(1, CallMainScreenAnimationAfterSometime);
    }

    /// <summary>A family is new and hasn't yet said in which language, however often it has closed the game before that.</summary>
    public bool IsChoosingFirstLanguage => Stored.GetInt(LanguageStep) == 0 && Stored.GetInt(Stage, 1) == 1;

    /// <summary>The voices of its language may still be on their way.</summary>
    internal bool WasJustWelcomed => Stored.GetInt(Stage, 1) == 2;

    /// <summary>A language screen has closed, however it ended. When the home screen is in front again, the first-run language step is over.</summary>
    public void SetPrefsForSelectLanguageFlow()
    {
        if (Stored.GetInt(LanguageStep) != 0 || !StackManager.Instance.IsHomeInFront) return;
        Stored.SetInt(LanguageStep, 1);
        CallAfter(.02f, InvokeSpawnChangeLanguageInitialHelp);
    }

    /// <summary>Welcomes grown-ups, once for all. The friends come when that has closed.</summary>
    public void InvokeSpawnChangeLanguageInitialHelp()
    {
        if (Stored.GetInt(Stage, 1) != 1) return;
        Stored.SetInt(Stage, 2);
        if (StackManager.Instance.GetPeekScreenName() == "NoInternetConnectionErrorPopup") StackManager.Instance.OnBackButtonPressed(true);
        if (!Open(Welcome)) CallMainScreenAnimationAfterSometime();
    }

    public void CallKeyboardIntialHelp() => StackManager.Instance.SpawnUIScreen("KeyBoardIntialHelp");

    public void CallMainScreenAnimationAfterSometime() => MainScreen.Instance?.EnableChracterIntroFlow();

    public void InvokeOurStoryHelp()
    {
        if (MainScreen.Instance?.WhyItsFreeBtn is not { ActiveInScene: true }) return;
        Stored.SetInt("AppLaunchCountForOurHelpStory", 1);
        Open("OurStoryInitialHelpPopup");
    }

    public void InvokeMoreAppsInitialHelp()
    {
        Stored.SetInt(Stage, 3);
        Open("MoreAppsInitialHelpPopup");
    }

    /// <returns>false when there is no such screen yet</returns>
    internal bool Open(string screen) => StackManager.IsBuilt(screen) && StackManager.Instance.SpawnUIScreen(screen) != null;

    protected override void OnStarted()
    {
        LaunchCountForInitalHelp = CountOneMore(Starts);
        Shop_LaunchCountForInitalHelp = CountOneMore(ShopStarts);
        // Every computer has keys: a child should not click their help away each day.
        if (KeyboardNavigationController.isKeyBoardNavigation && LaunchCountForInitalHelp == 1) StartRoutine(ShowKeys());
        else InitialHelp(false);
    }

    protected override void OnDisabled()
    {
        if (Stored.GetInt(LanguageStep) != 0 && Stored.GetInt(Stage, 1) == 1) Stored.SetInt(Stage, 2);
    }

    IEnumerator<Wait> ShowKeys()
    {
        yield return Wait.Seconds(.2);
        yield return Wait.Until(() => !PetalCurtain.IsInTheWay);
        CallKeyboardIntialHelp();
    }

    int CountOneMore(string key)
    {
        int count = Stored.GetInt(key) + 1;
        Stored.SetInt(key, count);
        return count;
    }

    /// <summary>Families whose country has languages of its own choose one; where the machine speaks another language than English, that one is proposed.</summary>
    IEnumerator<Wait> SystemLanguageDetectFlow(bool IsKeyboardShowing)
    {
        yield return Wait.Frame;
        if (!IsKeyboardShowing) yield return Wait.Seconds(.1);
        var isOnline = AssetBundleManager.CanFetch();
        var choice = !isOnline || !IsListedHere() ? "" : LocaleManager.DeviceSystemLanguage == "EN" ? "SelectLanguagePopup" : "InitialLanguageSelect";
        if (isOnline && choice != "SelectLanguagePopup") yield return Wait.Seconds(.3);
        yield return Wait.Until(() => !PetalCurtain.IsInTheWay);
        if (choice != "" && Open(choice)) yield break;
        InvokeSpawnChangeLanguageInitialHelp();
    }

    /// <summary>Some language is listed for the family's country.</summary>
    bool IsListedHere() => LocaleManager.Instance.locales.Any(language =>
        language.regionData.Any(region => region.regionId.Equals(World.Device.Country, StringComparison.OrdinalIgnoreCase)));
}
