using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Home.Languages;

/// <summary>
/// The language button of devices without a keyboard: it opens the list only for someone who holds it while a ring fills up. A child's tap does nothing.
/// With a keyboard the button leads through the grown-up gate instead.
/// </summary>
public sealed class OnLangugeButtonEvent : Component
{
    const string Overlay = "HoldContent";

    HoldLoading? hold;

    /// <summary>Elsewhere than on the home screen the list takes the place of the screen that the button is on.</summary>
    public bool IsFromMainScreen { get; set; }

    static StackManager Stack => StackManager.Instance;

    public void OnLanguageButtoneDownEvent()
    {
        if (KeyboardNavigationController.isKeyBoardNavigation || !InputController.canInput || hold.Exists()) return;
        if (Object.Find("ChangeLangaugeHelp") is { Active: true } hint)
        {
            hint.Active = false;
            Object.Need("lang_title").Active = true;        // had made room for it
        }
        AudioManager.Instance.PlayButtonClickSound();
        hold = World.Templates.Create("Prefabs/Languages/" + Overlay, StackManager.Instance.UICanvas).Need<HoldLoading>();
        hold.Done = OpenList;
    }

    /// <summary>Also told when the window loses the finger.</summary>
    public void OnLanguageButtonUpEvent()
    {
        if (hold.Exists()) hold.OnUpEvent();
    }

    protected override void OnDisabled() => OnLanguageButtonUpEvent();

    void OpenList()
    {
        if (!IsFromMainScreen) Stack.OnBackButtonPressed(true);
        Stack.SpawnUIScreen("SelectLanguagePopup");
    }
}
