using Pemko.Game.Family;
using Pemko.Game.Home;
using Pemko.Game.Outreach.Film;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Outreach.Share;
using Pemko.Game.Shell;
using Target = Pemko.Game.Shell.NEXTOPEN_PARENTSHARESCREEN;

namespace Pemko.Game.Parents.Gate;

/// <summary>
/// Where the grown-up gate leads: the one list of it. Whoever wants something that only grown-ups may do names a row, <c>GateTargets.Ask(Target.VisibleMode)</c>; after
/// the right answer the gate calls <see cref="Open"/> and knows none of them.
/// </summary>
public static class GateTargets
{
    public const string Gate = "ParentSectionPopUp";

    const string Panel = "Setting_Panel";

    /// <summary>What isn't listed leads to the parents' panel.</summary>
    static readonly Dictionary<Target, Action> rows = new()
    {
        [Target.VisibleMode] = OpenActivities,
        [Target.otherScreen] = ChangeChild,
        [Target.SelectLangugage] = () => Show("SelectLanguagePopup"),
        [Target.feedback] = () => Show("TranslationFeedbackPopup"),
        [Target.NativeShare] = Share,
        [Target.OurStoryHelp] = Share,
        [Target.youtube] = () => OurStoryDownloadController.Instance.getYoutubeLink(),
        [Target.HomeYoutubeVideo] = FollowLink,
        [Target.NewShopstore] = FollowLink,
        [Target.WoodenToyStore] = FollowLink,
        [Target.Playstore] = FollowLink,
    };

    /// <param name="link">The page outside to which a row of the shop leads.</param>
    /// <returns>the gate</returns>
    public static SceneObject? Ask(Target target, string link = "")
    {
        (GameUIController.Instance.NextOpen_ParentShareScreen, ConstantData.Instance.ShopUrlToRedirect) = (target, link);
        return StackManager.Instance.SpawnUIScreen(Gate);
    }

    /// <summary>A grown-up has answered, and the gate has closed.</summary>
    public static void Open()
    {
        if (rows.TryGetValue(GameUIController.Instance.NextOpen_ParentShareScreen, out var open)) open();
        else Show(Panel);
    }

    static void Show(string screen) => StackManager.Instance.SpawnUIScreen(screen);

    static void Share() => NativeShareController.Instance.onNativeShare();

    static void OpenActivities()
    {
        Show("VisibleMode");
        if (MainScreen.Instance is { } home) home.isVisibleModeFromMainscreen = true;
    }

    /// <summary>Another child plays: the one who was chosen on the home screen.</summary>
    static void ChangeChild()
    {
        var stored = World.Current.Preferences;
        var name = stored.GetText("SelectChildName");
        if (name.Trim() == "") return;
        MultiUserController.Instance.SetCurrentActiveChild(name, true);
        stored.SetText("SelectChildName", "");
    }

    static void FollowLink()
    {
        if (ConstantData.Instance.ShopUrlToRedirect is { Length: > 0 } link) ShopController.OpenExternalURL(link);
    }
}
