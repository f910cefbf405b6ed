namespace Pemko.Game.Shell;

public sealed partial class StackManager
{
    const string QuitQuestion = "QuitConfirmPopup";

    static readonly string[] rewardScreens = ["StampCollection", "CollectSticker", "GiftBox"];
    static readonly string[] rewardScreenParts = ["GoodJob", "FindPemkoGiftScreen", "PemkoSpecialScreen", "CollectGiftScreen", "PemkoBalloonPopScreen"];

    /// <summary>How long the way from play to the home screen waits for the change to cover it.</summary>
    public float DelayForMainscreen { get; set; } = .3f;

    static IGameplayFrame? Frame => GameUIController.Instance.GameplayUI?.Get<IGameplayFrame>();

    public bool IsSpecialScreen(string screenName) => screenName == "GamePlay" || IsBackAllowed(screenName);

    /// <summary>Despite its name: the screen gives a reward, and the back key is ignored on it.</summary>
    public bool IsBackAllowed(string screenName) => rewardScreens.Contains(screenName) || rewardScreenParts.Any(screenName.Contains);

    /// <summary>The back action of the back key and of every close button.</summary>
    /// <param name="ignoreTouch">Passes a closed input gate, as close buttons do.</param>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!InputController.canInput && !ignoreTouch) return;
        if (PeekScreen() is not { } top || !doAllowPerformBack(top)) return;
        if (top.Get<PrespawedScreen>() is { isScreen: true }) LeaveFullScreen(top);
        else if (IsSpecialScreen(top.Name) && Frame?.OnBackButton() != true) LeavePlay();
        else Close(top);
    }

    bool doAllowPerformBack(SceneObject window) =>
        IsSpecialScreen(window.Name) ? Frame?.OnBackButton_1() ?? true : window.Get<IAnswersBack>()?.OnBackButton() ?? true;

    void LeaveFullScreen(SceneObject top)
    {
        if (top.Name == "MainMenu") AskWhetherToQuit();
        else
        {
            GameUIController.Instance.ShowBookAnimation(true, false, true, 1);
            InputController.Instance.DisableInputForDelay(.5f);
            CallAfter(.3f, MainScreenEnable);
        }
        AnnounceTop();
    }

    /// <summary>Not again while the last question still slides away.</summary>
    void AskWhetherToQuit()
    {
        if (World.FindActive(QuitQuestion) == null) SpawnUIScreen(QuitQuestion);
    }

    void LeavePlay()
    {
        DelayForMainscreen = GameUIController.Instance.LoadingBookAnimation.Exists() ? 0 : .5f;
        CallAfter(DelayForMainscreen, MainScreenEnable_1);
        GameUIController.Instance.ShowBookAnimation(true, false, false, 1);
    }

    void Close(SceneObject top)
    {
        if (top.Name == "SelectLanguagePopup")
        {
            CloseLanguageChoice(top);
            return;
        }
        if (top.Get<IHasTabs>() is { } tabs)
        {
            CloseTabs(tabs);
            return;
        }
        Frame?.HideExitNotice();
        if (top.Name.Contains("FindPemkoGiftScreen")) SlideOut();
        else RemoveTop();
        if (PeekScreen()?.Name == "OnBoardingHelpPopup") InputController.Instance.IsIntialHelpEnable = true;
        AnnounceTop();
    }

    void CloseLanguageChoice(SceneObject top)
    {
        if (!top.OnWindowDepawned())
        {
            InputController.Instance.DisableInputForDelay(.5f);
            PopScreeen()?.Destroy();
        }
        if (PeekScreen() is { } below) Announce(false, below.Name);
    }

    void CloseTabs(IHasTabs tabs)
    {
        if (tabs.IsOnHomeTab || ConstantData.Instance.isPlaybtnfromVisibleMode) PopScreeen()?.Destroy();
        else tabs.DeviceBackCall();
        ConstantData.Instance.isPlaybtnfromVisibleMode = false;
    }

    /// <summary>A popup that slides out goes when it has left.</summary>
    void RemoveTop()
    {
        var popped = PopScreeen();
        if (popped?.Get<WindowTransition>() is { doAnimateOnDespawn: true } transition) transition.OnWindowDespawn();
        else popped?.Destroy();
    }

    void SlideOut()
    {
        if (PopScreeen() is { } screen) screen.AnimateAnchoredX(-1600, 1.5f).Delay(1).Ease(Ease.Linear).OnComplete(screen.Destroy);
    }

    void MainScreenEnable()
    {
        ShowHome();
        EndPlay();
    }

    void MainScreenEnable_1()
    {
        PopScreeen()?.Destroy();
        ShowHome();
        if (Frame is { } frame)
        {
            if (DelayForMainscreen > 0) CallAfter(.3f, frame.DisablePreviousObj);
            else frame.DisablePreviousObj();
            CallAfter(DelayForMainscreen, DisableGameplayUI);
        }
        AnnounceTop();
    }

    void DisableGameplayUI()
    {
        ConstantData.Instance.lstFirstLaunchFixedModes.Clear();
        Frame?.DisablePreviousObj();
        EndPlay();
    }

    void ShowHome()
    {
        if (MainMenu.Exists()) MainMenu.Active = true;
    }

    void EndPlay()
    {
        if (Frame is not { } frame) return;
        frame.LeavePlay();
        StartRoutine(BackgroundMusicController.Instance.MainMenuBackgroundMusic(true));
    }
}
