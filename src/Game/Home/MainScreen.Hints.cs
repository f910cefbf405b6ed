using Pemko.Engine.StateMachines;
using Pemko.Game.Family;
using Pemko.Game.Home.Friends;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Review;

namespace Pemko.Game.Home;

/// <summary>Hands that point at a button, each for a good reason and never two at once, and the beginning of the friends' round.</summary>
public sealed partial class MainScreen
{
    /// <summary>So often a family is shown where the languages are.</summary>
    const int MostLanguageHints = 3;

    public SceneObject? SettingScreenHandClick { get; set; }
    public SceneObject? PemkoRoomHelp { get; set; }
    public SceneObject? ChangeLangaugeHelp { get; set; }

    bool isFirstHelpAsked;

    /// <summary>Parents have been there.</summary>
    bool KnowsSettings => Stored.GetInt("IsSettingScreenOpenAnyTime") != 0;

    /// <summary>Looks whether the hint at the languages is due.</summary>
    public Routine? CheckforChangeLanguageButtonHelp1 { get; private set; }

    /// <summary>The first-run steps are over: the friends may introduce themselves.</summary>
    public void EnableChracterIntroFlow()
    {
        CharacterIntroController.Instance.StartAnimationFromMainScreen();
        bool wasThere = Reviews.WasAnswered || KnowsSettings;
        Show(SettingScreenHandClick, !wasThere && Router.LaunchCountForInitalHelp % 2 == 0 && PemkoRoomHelp is not { Active: true });
    }

    public void CallOtherSpineAnim() => EnableChracterIntroFlow();

    /// <summary>What this start shows first, if nobody has asked for it yet.</summary>
    public void showInitialHelpPopupConditions()
    {
        if (!isFirstHelpAsked) Router.InitialHelp(false);
        isFirstHelpAsked = true;
    }

    /// <summary>Takes the words beside the language button away, or shows and hides its hand.</summary>
    public void DisableChangeLanguageHelp(bool isMainObject, bool isShowHandAnimation)
    {
        if (isMainObject) Show(ChangeLangaugeHelp?.Find("ChangeLanguageHere"), false);
        else if (SettingScreenHandClick is not { Active: true }) ShowLanguageHand(isShowHandAnimation);
    }

    /// <summary>The voices of the language that was chosen at the first start have arrived meanwhile.</summary>
    public bool IsShowLanguageReadyPopup()
    {
        var pack = LocaleManager.Instance.GetAssetBundleNameFromCountryCode(Packs.FirstLaunchDownloadingBundle.ToLowerInvariant());
        return Stored.GetText("showPopupinmainmenu_" + pack) == pack && IsWaitingHere;
    }

    IEnumerator<Wait> TellLanguageIsReady()
    {
        yield return Wait.Seconds(.3);
        if (Router.WasJustWelcomed && IsShowLanguageReadyPopup()) Router.Open("PreferedLangugaeDownloadedPopup");
    }

    /// <summary>A child who comes home for the first time and was never in the friends' room is shown the way; some visits later no more.</summary>
    void HintAtRoom()
    {
        if (Stored.GetInt("PemkoRoomOpen") == 1 || MainScreenCounter == 4) Show(PemkoRoomHelp, false);
        else if (MainScreenCounter == 2) Show(PemkoRoomHelp, true);
    }

    void HintAtLanguage(string screenName)
    {
        StopRoutine(CheckforChangeLanguageButtonHelp1);
        if (ChangeLangaugeHelp is { Active: true })
        {
            Show(ChangeLangaugeHelp, false);
            enbaleLangTitle();
        }
        if (screenName != Home || !Router.isAppLaunchHelpShow) return;
        Router.isAppLaunchHelpShow = false;
        CheckforChangeLanguageButtonHelp1 = StartRoutine(ShowLanguageHint());
    }

    IEnumerator<Wait> ShowLanguageHint()
    {
        int count = Stored.GetInt("LangugageHelpCount");
        yield return Wait.Seconds(1.5);
        bool isDue = count < MostLanguageHints && Stored.GetInt("ShowChangeLanguageButtonHelp") == 1 && Stack.IsHomeInFront;
        if (!isDue || SettingScreenHandClick is { Active: true } || WaysToSupportUs is { Active: true } || ChangeLangaugeHelp is not { } help) yield break;
        Show(lang_title, false);
        help.Active = true;
        Show(help.Find("ChangeLanguageHere"), !MultiUserController.Instance.IsNamed);        // else the children's badge has its place
        Stored.SetInt("LangugageHelpCount", count + 1);
        yield return Wait.Seconds(.5);
        ShowLanguageHand(true);
    }

    void ShowLanguageHand(bool shown)
    {
        if (ChangeLangaugeHelp?.Find("Hand_ClickParent") is not { } hand) return;
        hand.Active = shown;
        if (shown) hand.Find("hand_click")?.Get<StateMachine>()?.Trigger("Lang_Help");
    }
}
