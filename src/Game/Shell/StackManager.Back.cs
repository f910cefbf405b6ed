using Pemko.Game.Outreach.Links;
using Pemko.Game.Outreach.Review;
using Pemko.Game.Play;

namespace Pemko.Game.Shell;

public sealed partial class StackManager
{
    static GameplayUI? Frame => GameUIController.Instance.GameplayUI?.Get<GameplayUI>();

    /// <summary>An activity or a reward.</summary>
    public static bool IsSpecialScreen(SceneObject? screen) => ScreenTraits.Of(screen).IsPlay;

    /// <summary>Despite its name: the screen gives a reward, and the back key is ignored on it.</summary>
    public static bool IsBackAllowed(SceneObject? screen) => ScreenTraits.Of(screen).IsReward;

    /// <summary>The back action of the back key and of every close button.</summary>
    /// <param name="ignoreTouch">Passes a closed input gate, as close buttons do.</param>
    public void OnBackButtonPressed(bool ignoreTouch)
    {
        if (!InputController.canInput && !ignoreTouch) return;
        if (PeekScreen() is not { } top) return;
        if (IsSpecialScreen(top) && Frame is { } frame) frame.Leave.OnBack();
        else if (top.Get<IAnswersBack>()?.OnBackButton() == false) return;
        else if (top.Get<PrespawedScreen>() is { isScreen: true }) LeaveFullScreen(top);
        else Close(top);
    }

    /// <summary>The game's page in the store. Who goes there isn't asked any more.</summary>
    public void OpenRateUS()
    {
        if (Reviews.IsAllowed && ShopController.OpenExternalURL(ConstantData.RATE_US)) Reviews.Reviewed();
    }

    /// <summary>For what closes a screen after a moment: the back key may have done so meanwhile, and then whatever is in front stays.</summary>
    public void CloseScreenOf(SceneObject part)
    {
        if (IsInFront(part)) OnBackButtonPressed(true);
    }

    void LeaveFullScreen(SceneObject top)
    {
        if (top == MainMenu) SpawnUIScreen("QuitConfirmPopup");
        else if (Frame is { } frame) frame.Change.Begin(frame.Transition.UnderTheBook(MainScreenEnable));
        else MainScreenEnable();
        AnnounceTop();
    }

    void Close(SceneObject top)
    {
        if (ScreenTraits.Of(top).IsLanguageChoice) CloseLanguageChoice(top);
        else if (top.Get<IHasTabs>() is { } tabs) CloseTabs(tabs);
        else
        {
            Frame?.Leave.HideExitToast();
            RemoveTop();
            InputController.Instance.IsIntialHelpEnable = ScreenTraits.Of(PeekScreen()).IsFirstHelp;
            AnnounceTop();
        }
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
        if (tabs.IsOnHomeTab || ConstantData.Instance.isPlaybtnfromVisibleMode) RemoveTop();
        else tabs.DeviceBackCall();
        ConstantData.Instance.isPlaybtnfromVisibleMode = false;
    }

    /// <summary>A popup that slides out leaves its picture behind for that.</summary>
    void RemoveTop()
    {
        var popped = PopScreeen();
        if (popped?.Get<WindowTransition>() is { doAnimateOnDespawn: true } transition) transition.OnWindowDespawn();
        else popped?.Destroy();
    }

    void MainScreenEnable()
    {
        if (MainMenu.Exists()) MainMenu.Active = true;
        BackgroundMusicController.Instance.MainMenuBackgroundMusic(true);
    }
}
