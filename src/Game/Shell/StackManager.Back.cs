namespace Pemko.Game.Shell;

public sealed partial class StackManager
{
    const string QuitQuestion = "QuitConfirmPopup";

    static readonly string[] rewardScreens = ["StampCollection", "CollectSticker", "GiftBox"];
    static readonly string[] rewardScreenParts = ["GoodJob", "FindPemkoGiftScreen", "PemkoSpecialScreen", "CollectGiftScreen", "PemkoBalloonPopScreen"];

    static IGameplayFrame? Frame => GameUIController.Instance.GameplayUI?.Get<IGameplayFrame>();

    public bool IsSpecialScreen(string screenName) => screenName == "GamePlay" || IsBackAllowed(screenName);

    /// <summary>Despite its name: the screen gives a reward, and the back key is ignored on it.</summary>
    public bool IsBackAllowed(string screenName) => rewardScreens.Contains(screenName) || rewardScreenParts.Any(screenName.Contains);

    /// <summary>The back action of the back key and of every close button.</summary>
    /// <param name="ignoreTouch">Passes a closed input gate, as close buttons do.</param>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!InputController.canInput && !ignoreTouch) return;
        if (PeekScreen() is not { } top) return;
        if (IsSpecialScreen(top.Name) && Frame is { } frame) frame.GoBack();
        else if (top.Get<IAnswersBack>()?.OnBackButton() == false) return;
        else if (top.Get<PrespawedScreen>() is { isScreen: true }) LeaveFullScreen(top);
        else Close(top);
    }

    void LeaveFullScreen(SceneObject top)
    {
        if (top.Name == "MainMenu") AskWhetherToQuit();
        else if (Frame is { } frame) frame.ChangeUnderBook(MainScreenEnable);
        else MainScreenEnable();
        AnnounceTop();
    }

    /// <summary>Not again while the last question still slides away.</summary>
    void AskWhetherToQuit()
    {
        if (World.FindActive(QuitQuestion) == null) SpawnUIScreen(QuitQuestion);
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
        RemoveTop();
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

    void MainScreenEnable()
    {
        if (MainMenu.Exists()) MainMenu.Active = true;
        StartRoutine(BackgroundMusicController.Instance.MainMenuBackgroundMusic(true));
    }
}
