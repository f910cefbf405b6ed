using Pemko.Game.Family;
using Pemko.Game.Packs;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Home;

/// <summary>What belongs to grown-ups goes through their gate: it is told first where it leads.</summary>
public sealed partial class MainScreen
{
    const string Gate = "ParentSectionPopUp", NoInternet = "NoInternetConnectionErrorPopup", Room = "PemkoRoomRewamp";

    static bool IsOnline => InternetConnectionController.Instance.IsInternetAvailable();

    static AssetBundleManager Packs => AssetBundleManager.Instance;

    public void onSettingPressed(SceneObject button) => this.AnswerPress(button, onSetting, after: .4f, rest: .6f);

    public void onSetting()
    {
        if (Stack.GetPeekScreenName() != Gate) OpenGate(NEXTOPEN_PARENTSHARESCREEN.Home);
    }

    public void onVisibleModeButtonPressed(SceneObject button) => this.AnswerPress(button, () => OpenGate(NEXTOPEN_PARENTSHARESCREEN.VisibleMode));

    /// <summary>Without a keyboard the button wants to be held instead.</summary>
    public void OnSelectLanguageButtonClick(SceneObject button)
    {
        if (KeyboardNavigationController.isKeyBoardNavigation) this.AnswerPress(button, () => OpenGate(NEXTOPEN_PARENTSHARESCREEN.SelectLangugage));
    }

    public void onYoutubePressed(SceneObject button) => this.AnswerPress(button, () => Stack.SpawnUIScreen("YoutubePopup"));

    public void onConnectionErrorButtonClick(SceneObject button) => this.AnswerPress(button, () => Stack.SpawnUIScreen(NoInternet));

    public void onShowCasePressed(SceneObject button)
    {
        if (this.AnswerPress(button, () => Stack.SpawnUIScreen("StickerScreen"), after: .4f)) EndSupportUsNow();
    }

    public void onWhyItsFreePressed(SceneObject button)
    {
        if (!this.AnswerPress(button, () => UpdateResolution(), after: .4f)) return;
        EndSupportUsNow();
        GateLeadsTo(NEXTOPEN_PARENTSHARESCREEN.SettingScreen);
    }

    public void onMoreAppsPressed(SceneObject button)
    {
        if (!this.AnswerPress(button, onMoreApps, after: .4f)) return;
        EndSupportUsNow();
        SetBadgeAnimation();
    }

    public void onMoreApps()
    {
        GateLeadsTo(NEXTOPEN_PARENTSHARESCREEN.MoreApps);
        Stack.SpawnUIScreen("MoreAppsMainScreen");
    }

    public void onPemkoFriendsBtnPressed(SceneObject button) => this.AnswerPress(button, () => Stack.SpawnUIScreen("ShopPopUp"), strong: true);

    public void OnShopButtonClick(SceneObject button)
    {
        if (!this.AnswerPress(button, () => Stack.SpawnUIScreen("ShopInMainScreenPopup"), rest: .9f, strong: true)) return;
        Show(SettingScreenHandClick, false);
        CancelCall(DisableWayToSupportUs);
        CallAfter(5, DisableWayToSupportUs);
    }

    public void onTranslationFeedback(SceneObject button) => this.AnswerPress(button, GiveFeedback, after: .65f, rest: .3f, strong: true);

    public void OnPemkoRoombuttonPressed(SceneObject button) => this.AnswerPress(button, EnterRoom, after: .75f, rest: 1, strong: true);

    static void GateLeadsTo(NEXTOPEN_PARENTSHARESCREEN target) => GameUIController.Instance.NextOpen_ParentShareScreen = target;

    static void OpenGate(NEXTOPEN_PARENTSHARESCREEN target)
    {
        GateLeadsTo(target);
        Stack.SpawnUIScreen(Gate);
    }

    static void GiveFeedback()
    {
        if (IsOnline) OpenGate(NEXTOPEN_PARENTSHARESCREEN.feedback);
        else Stack.SpawnUIScreen(NoInternet);
    }

    /// <summary>The friends' rooms are large: they are fetched when a child first wants to go there.</summary>
    void EnterRoom()
    {
        if (Packs.isBundleContains(AssetBundleManager.PemkoRoomRevampBundle))
        {
            if (Stack.SpawnUIScreen(Room) == null) return;
            Stored.SetInt("isnewPemkoRoomOpened", 1);
            ShowRoomIcons();
        }
        else if (!IsOnline) RefuseRoom(NoInternet);
        else if (ConstantData.ISRunningLowMemory(ConstantData.storageReuiredPemkoGarden)) RefuseRoom("NewCCSpaceError");
        else if (!Packs.IsPemkoRoomRevampBundleDownloadRequest)
        {
            Packs.IsPemkoRoomRevampBundleDownloadRequest = true;
            ShowRoomIcons();
            Packs.StartRoutine(Packs.LoadPemkoRoomRevampBundle(0));
        }
    }

    static void RefuseRoom(string why)
    {
        Packs.IsPemkoRoomRevampBundleDownloadRequest = false;
        Stack.SpawnUIScreen(why);
    }
}
