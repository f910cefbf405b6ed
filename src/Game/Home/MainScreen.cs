using Pemko.Game.Family;
using Pemko.Game.Home.Friends;
using Pemko.Game.Localisation;
using Pemko.Game.Parents.Children;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>
/// The home screen, to which every way leads back. This file has its life and what it hears from others; <c>MainScreen.Play.cs</c> the Play button,
/// <c>MainScreen.Buttons.cs</c> all other buttons, <c>MainScreen.Badges.cs</c> what shows on them, <c>MainScreen.Hints.cs</c> the hands that point at one.
/// </summary>
public sealed partial class MainScreen : LiveInstance<MainScreen>, IAnswersBack
{
    const string Home = "MainMenu";

    /// <summary>How often the child came here in this run.</summary>
    public int MainScreenCounter { get; private set; }

    /// <summary>Dims the home screen while the list of children is open.</summary>
    public SceneObject? userNameBlackBg { get; set; }

    /// <summary>Covers it while another child's things are fetched.</summary>
    public SceneObject? userChangePopup { get; set; }

    /// <summary>Whoever closes it has opened it: the game goes on behind it.</summary>
    public bool isOpen { get; set; }

    Preferences Stored => World.Preferences;

    static MultiUserController Child => MultiUserController.Instance;

    static StackManager Stack => StackManager.Instance;

    static PreferedLangugaeController Router => PreferedLangugaeController.Instance;

    /// <summary>An open list of children closes, and that is all.</summary>
    public bool OnBackButton()
    {
        if (userNameBlackBg is not { Active: true } dark) return true;
        dark.GetInParents<MainScreenUserPopup>()?.DropDownBtn.Close();
        InputController.Instance.DisableInputForDelay(.5f);
        return false;
    }

    public void OnScreenStatusUpdatedEventFire(bool isStatus, string screenName)
    {
        HintAtLanguage(screenName);
        if (KnowsSettings) Show(SettingScreenHandClick, false);
        if (screenName == Home && Get<Shell.Keys.MainScreenNavigation>() is { } keys) keys.MainMenuSelectFirstSelectable();
        StartRoutine(TellLanguageIsReady());
    }

    public void LionMoveAnimation()
    {
        LionSpineMainScreenController.Instance?.MainLionWakeAnimation();
        InputController.Instance.DisableInputForDelay(.5f);
    }

    protected override void OnEnabled()
    {
        MainScreenCounter++;
        HintAtRoom();
        Show(SettingScreenHandClick, false);
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
        Listen();
        CallAfter(.01f, onShowGiftButton);
    }

    protected override void OnStarted()
    {
        CallAfter(.1f, ShopButtonSelection);
        SetBadgeAnimation();
        InputController.Instance.DisableInputForDelay(1);           // until the curtain has shrunk to the Play button
        Stack.PushScreen(Object);
        CallAfter(.5f, LionMoveAnimation);
        CallAfter(1, AskForSupport);        // the hint at the languages, which would come next, leaves it alone
    }

    protected override void OnDisabled()
    {
        if (!World.IsEnding) CharacterIntroController.Instance.StopAnimationFromMainScreen();
        Show(WaysToSupportUs, false);
    }

    void Listen()
    {
        MultiUserController.onLoadChildData.Hear(CoverForOtherChild);
        MultiUserController.onCurrentChildChange.Hear(OnOtherChild);
        MultiUserController.onVisibleModeChange.Hear(OnOtherModes);
        MultiUserController.onMoreAppData.Hear(onMoreAppData);
        StackManager.OnScreenStatusUpdatedEvent.Hear(OnScreenStatusUpdatedEventFire);
        LocaleManager.OnLocaleChangedEvent.Hear(OnLocaleChanged);
    }

    void CoverForOtherChild() => Show(userChangePopup, true);

    void OnOtherChild()
    {
        onMoreAppData();
        onPemkoRoom();
        UpdateOurstoryHidebutton();
        CallAfter(.5f, UpdateChildChangeCanvas);
    }

    void OnOtherModes() => CallAfter(.5f, OnOtherChild);

    void UpdateChildChangeCanvas() => Show(userChangePopup, false);

    static void Show(SceneObject? part, bool shown)
    {
        if (part.Exists()) part.Active = shown;
    }
}
