using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Home;

/// <summary>What belongs to grown-ups goes through their gate: it is told first where it leads.</summary>
public sealed partial class MainScreen
{
    const string NoInternet = "NoInternetConnectionErrorPopup", Room = "PemkoRoomRewamp", RoomWasSeen = "isnewPemkoRoomOpened";

    /// <summary>Where these buttons are, their pages have others. Small children tap twice, and not quickly.</summary>
    const float TappedTwice = 1.1f;

    static bool IsOnline => InternetConnectionController.Instance.IsInternetAvailable();

    static AssetBundleManager Packs => AssetBundleManager.Instance;

    /// <summary>The child is still here, and on its way to nowhere else.</summary>
    static bool IsWaitingHere => Stack.IsHomeInFront && GameplayUI.Instance is not { Change.IsUnderWay: true };

    public void onSettingPressed(SceneObject button) => this.AnswerPress(button, onSetting, after: .4f, rest: .6f);

    public void onSetting()
    {
        if (Stack.GetPeekScreenName() != GateTargets.Gate) GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.Home);
    }

    public void onVisibleModeButtonPressed(SceneObject button) => this.AnswerPress(button, () => GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.VisibleMode));

    /// <summary>Without a keyboard the button wants to be held instead.</summary>
    public void OnSelectLanguageButtonClick(SceneObject button)
    {
        if (KeyboardNavigationController.isKeyBoardNavigation) this.AnswerPress(button, () => GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.SelectLangugage));
    }

    public void onYoutubePressed(SceneObject button) => this.AnswerPress(button, () => Stack.SpawnUIScreen("YoutubePopup"));

    public void onConnectionErrorButtonClick(SceneObject button) => this.AnswerPress(button, () => Stack.SpawnUIScreen(NoInternet));

    public void onShowCasePressed(SceneObject button)
    {
        if (this.AnswerPress(button, () => Stack.SpawnUIScreen("StickerScreen"), after: .4f, rest: TappedTwice)) EndSupportUsNow();
    }

    public void onWhyItsFreePressed(SceneObject button)
    {
        if (this.AnswerPress(button, () => UpdateResolution(), after: .4f)) EndSupportUsNow();
    }

    public void onMoreAppsPressed(SceneObject button)
    {
        if (!this.AnswerPress(button, onMoreApps, after: .4f)) return;
        EndSupportUsNow();
        SetBadgeAnimation();
    }

    public void onMoreApps() => Stack.SpawnUIScreen("MoreAppsMainScreen");

    public void onPemkoFriendsBtnPressed(SceneObject button) => this.AnswerPress(button, () => Stack.SpawnUIScreen("ShopPopUp"), rest: TappedTwice, strong: true);

    public void OnShopButtonClick(SceneObject button)
    {
        if (!this.AnswerPress(button, () => Stack.SpawnUIScreen("ShopInMainScreenPopup"), rest: .9f, strong: true)) return;
        Show(SettingScreenHandClick, false);
        CallAnew(5, DisableWayToSupportUs);
    }

    public void onTranslationFeedback(SceneObject button) => this.AnswerPress(button, GiveFeedback, after: .65f, rest: .3f, strong: true);

    public void OnPemkoRoombuttonPressed(SceneObject button) => this.AnswerPress(button, EnterRoom, after: .75f, rest: 1, strong: true);

    internal static void GiveFeedback()
    {
        ShopController.Instance.IsAlreadyShow = true;
        if (IsOnline) GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.feedback);
        else Stack.SpawnUIScreen(NoInternet);
    }

    /// <summary>The friends' rooms may still have to come; the child enters as soon as they are there, if it is still waiting.</summary>
    void EnterRoom()
    {
        if (Packs.isBundleContains(AssetBundleManager.PemkoRoomRevampBundle)) StartRoutine(OpenRoom());
        else if (AssetBundleManager.CanFetch(ConstantData.storageReuiredPemkoGarden)) StartRoutine(FetchRoom());
        else
        {
            Packs.IsPemkoRoomRevampBundleDownloadRequest = false;
            Stack.SpawnUIScreen(IsOnline ? "NewCCSpaceError" : NoInternet);
        }
    }

    IEnumerator<Wait> OpenRoom()
    {
        using var rest = InputController.Instance.Hold();
        RoomLight.Object.CanvasPosition = PemkoRoomBtn!.CanvasMiddle;
        yield return Wait.For(StartRoutine(RoomLight.Grow()));
        RoomLight.Object.Active = false;
        if (!IsWaitingHere || !Router.Open(Room)) yield break;        // something else may have opened meanwhile
        Stored.SetInt(RoomWasSeen, 1);
        ShowRoomIcons();
    }

    IEnumerator<Wait> FetchRoom()
    {
        if (Packs.IsPemkoRoomRevampBundleDownloadRequest) yield break;
        Packs.IsPemkoRoomRevampBundleDownloadRequest = true;
        ShowRoomIcons();
        Packs.StartRoutine(Packs.LoadPemkoRoomRevampBundle(0));
        yield return Wait.Until(() => !Packs.IsPemkoRoomRevampBundleDownloadRequest || Packs.isBundleContains(AssetBundleManager.PemkoRoomRevampBundle));
        if (Packs.isBundleContains(AssetBundleManager.PemkoRoomRevampBundle) && IsWaitingHere) StartRoutine(OpenRoom());
    }
}
