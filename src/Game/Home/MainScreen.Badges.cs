using Pemko.Engine.StateMachines;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>Which buttons a child has, and what is new behind them. Others call these when something has changed.</summary>
public sealed partial class MainScreen
{
    public SceneObject? PemkoRoomBtn { get; set; }

    /// <summary>In which the child goes to the friends' rooms.</summary>
    public Light RoomLight { get; set; } = null!;
    public SceneObject? PemkoFriendBtn { get; set; }
    public SceneObject? WhyItsFreeBtn { get; set; }
    public SceneObject? btnShowCase { get; set; }
    public SceneObject? btn_feedback { get; set; }

    /// <summary>On the room's button: it can be fetched, it is being fetched, it is new.</summary>
    public SceneObject? DownloadIconPemkoRoom { get; set; }
    public SceneObject? ProgressIconPemkoRoom { get; set; }
    public SceneObject? AlertIConPemkoRoom { get; set; }

    /// <summary>Asks grown-ups, in a bubble beside their button, to help the game.</summary>
    public SceneObject? WaysToSupportUs { get; set; }

    /// <summary>The name of the language, for those who can't read the rest.</summary>
    public SceneObject? lang_title { get; set; }

    /// <summary>"Choose" and "activities": two words that stand one above the other, in Hindi and Marathi side by side.</summary>
    public Label? txt_select { get; set; }
    public Label? txt_mode { get; set; }

    public void onPemkoRoom()
    {
        Show(PemkoRoomBtn, FamilySwitch.Rooms.IsOn);
        ShowRoomIcons();
    }

    public void UpdateOurstoryHidebutton() => Show(WhyItsFreeBtn, FamilySwitch.OurStory.IsOn);

    public void onMoreAppData()
    {
        Show(PemkoFriendBtn, FamilySwitch.FriendsAndShop.IsOn);
        SetBadgeAnimation();
    }

    public void SetBadgeAnimation() => Show(WhyItsFreeBtn?.Find("badge"), Stored.GetInt("BadgeForWhyItsFree") == 0);

    /// <summary>Something new lies in the collection.</summary>
    public void BadgeIcon()
    {
        bool isNew = Stored.GetInt("IsToyAdded") == 1 || Stored.GetInt("IsStickerAdded") == 1 || Stored.GetInt("IsStampAdded") == 1;
        Show(btnShowCase?.Find("icon"), isNew || GameUIController.isToyEventLive && Stored.GetInt("IsStickerEvent", 1) == 0);
    }

    /// <summary>Opens what tells grown-ups who makes the game, and why it costs nothing.</summary>
    public SceneObject? UpdateResolution()
    {
        Stored.SetInt("BadgeForWhyItsFree", 1);
        SetBadgeAnimation();
        return Stack.SpawnUIScreen("AboutUs_Popup");
    }

    /// <summary>Puts a visitor where it belongs.</summary>
    public void setCharacterAnimationInMainScreen(SceneObject characterObject, string AnimationPlaceName)
    {
        if (AnimationPlaceName.Trim() is not ("Main_Left" or "Main_Right" or "Bottom_Center")) return;
        characterObject.SetParent(Object.Need("SafeArea/" + AnimationPlaceName.Trim()), keepPlace: false);
    }

    /// <summary>At some starts grown-ups are told that they could help.</summary>
    void AskForSupport() => Show(WaysToSupportUs, ShopController.Instance.IsShowWayToSupportUS());

    public void DisableWayToSupportUs()
    {
        if (WaysToSupportUs is { Active: true }) WaysToSupportUs.Get<StateMachine>()?.Trigger("IsReverse");
    }

    /// <summary>It is here, and nobody has been there.</summary>
    internal static bool IsRoomNew => AssetBundleManager.IsRoomThere && World.Current.Preferences.GetInt(RoomWasSeen) == 0;

    internal void ShowRoomIcons()
    {
        bool isComing = Packs.IsPemkoRoomRevampBundleDownloadRequest && !Packs.isBundleContains(AssetBundleManager.PemkoRoomRevampBundle);
        Show(DownloadIconPemkoRoom, !AssetBundleManager.IsRoomThere && !isComing);
        Show(ProgressIconPemkoRoom, isComing);
        Show(AlertIConPemkoRoom, IsRoomNew && !isComing);
    }

    void onShowGiftButton()
    {
        ConstantData.Instance.ScreenRectSize = Object.Size;
        ConstantData.Instance.SafeAreaSize = Object.Need("SafeArea").Size;
        onMoreAppData();
        UpdateOurstoryHidebutton();
        BadgeIcon();
    }

    void OnLocaleChanged(Locale language)
    {
        ShopButtonSelection();
        CallAfter(.8f, enbaleLangTitle);
        UpdateTextposition();
        UpdateOurstoryHidebutton();
        onPemkoRoom();
        Show(btn_feedback, language.languageLocale != "EN");
    }

    void enbaleLangTitle()
    {
        if (lang_title?.Find("Text")?.Get<Label>() is { } title) title.Text = LocaleManager.Instance.currentLocale.languageTitle;
        Show(lang_title, ChangeLangaugeHelp is not { Active: true });
    }

    void ShopButtonSelection()
    {
        bool sellsToys = ConstantData.WoodenToyButtonVisibility;
        Show(PemkoFriendBtn?.Find("Toy_Amazone"), sellsToys);
        Show(PemkoFriendBtn?.Find("Toy_iOS"), false);
        Show(PemkoFriendBtn?.Find("Shop_Non_Amazon"), !sellsToys);
    }

    void UpdateTextposition()
    {
        if (txt_select == null || txt_mode == null) return;
        bool beside = LocaleManager.CurrentCode is "HI" or "MR";
        txt_select.Object.AnchoredPosition = beside ? new(36, 0) : new(64, 15);
        txt_select.Object.SizeDelta = beside ? new(42, 54) : new(130, 40);
        txt_select.Alignment = beside ? Alignment.MiddleRight : Alignment.MiddleCenter;
        txt_mode.Object.AnchoredPosition = beside ? new(98, 0) : new(64, -13);
        txt_mode.Object.SizeDelta = beside ? new(70, 54) : new(130, 40);
        txt_mode.Alignment = beside ? Alignment.MiddleLeft : Alignment.MiddleCenter;
    }

    /// <summary>Runs an end of the bubble that is still to come.</summary>
    void EndSupportUsNow()
    {
        if (!IsCallPending(DisableWayToSupportUs)) return;
        CancelCall(DisableWayToSupportUs);
        DisableWayToSupportUs();
    }
}
