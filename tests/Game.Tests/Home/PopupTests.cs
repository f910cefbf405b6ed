using Pemko.Engine.Device;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Game.Family;
using Pemko.Game.Home;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Home;

public class PopupTests
{
    [Theory]
    [InlineData("QuitConfirmPopup", "btn_No")]
    [InlineData("QuitConfirmPopup", "btn_close")]
    [InlineData("CommonPopup", "btn_ok")]
    [InlineData("NoInternetConnectionErrorPopup", "btn_ok")]
    [InlineData("NewCCSpaceError", "btn_ok")]
    [InlineData("SlowInternetConnectionErrorPopup", "btn_Skip")]
    [InlineData("SlowInternetConnectionErrorPopup", "btn_Wait")]
    [InlineData("KeyBoardIntialHelp", "Go")]
    public void They_slide_in_over_the_dimmed_screen_and_leave_by_their_buttons(string name, string button)
    {
        using var stage = Stage.Start();
        stage.Wait(2.1);
        var popup = StackManager.Instance.SpawnUIScreen(name)!;
        var (panel, shade) = (popup.Find("MainContent")!, popup.Find("Shade")!.Need<Shape>());
        stage.Wait(.2);
        Assert.InRange(panel.LocalPosition.Y, 100, 1100);
        stage.Wait(.5);
        Assert.Equal((0, .75f), (panel.LocalPosition.Y, shade.Opacity));

        stage.Tap(button);
        stage.Wait(1);
        Assert.True(popup.IsDestroyed);
        Assert.Equal("MainMenu", StackManager.Instance.GetPeekScreenName());
    }

    /// <summary>Toddlers on a lap hammer on the keyboard.</summary>
    [Theory]
    [InlineData(.2, false)]
    [InlineData(1.2, true)]
    public void A_key_ends_the_game_only_when_it_is_held(double seconds, bool ends)
    {
        using var stage = Stage.Start(new() { Keyboard = KeyboardUse.On });
        stage.Wait(3);
        stage.PressKey(Key.Space);
        stage.Wait(2);
        stage.PressKey(Key.Escape);
        stage.Wait(1);
        stage.PressKey(Key.Right);
        for (int i = 0; i < 5 && !stage.Device.HasQuit; i++) stage.PressKey(Key.Enter, seconds);
        Assert.Equal(("QuitConfirmPopup", ends), (StackManager.Instance.GetPeekScreenName(), stage.Device.HasQuit));
    }

    /// <summary>The list of children opens as the child is already on its way, and closes unseen.</summary>
    [Theory]
    [InlineData("btn_play")]
    [InlineData("PemkoRoomBtn")]
    public void Home_does_not_stay_dark_behind_the_list_of_children(string first)
    {
        using var stage = Stage.Start();
        stage.Wait(8);
        stage.World.Preferences.SetInt("IsFirstTimeUserAdd", 1);
        MultiUserController.Instance.OnAddNewUser("Mia", true);
        stage.Wait(1);
        stage.Tap(first);
        stage.Wait(.2);
        stage.Tap("UserNameLogo");
        var dark = MainScreen.Instance!.userNameBlackBg!;
        Assert.True(dark.Active);
        stage.Until(() => !MainScreen.Instance.Object.Active, 8, "that home is left");
        Assert.False(dark.Active);
    }

    [Fact]
    public void Play_in_a_list_over_the_home_screen_leads_on_while_the_list_still_slides_away()
    {
        using var stage = Stage.Start();
        stage.Wait(3);
        StackManager.Instance.SpawnUIScreen("QuitConfirmPopup");
        stage.Wait(1);
        MainScreen.Instance!.isVisibleModeFromMainscreen = true;
        MainScreen.Instance.VisibleModePlaybuttonClick();
        stage.Until(() => StackManager.Instance.GetPeekScreenName() == "GamePlay", 5, "the first activity");
    }

    [Fact]
    public void A_popup_that_closes_itself_leaves_what_was_opened_over_it()
    {
        using var stage = Stage.Start();
        stage.Wait(3);
        StackManager.Instance.SpawnUIScreen("ThanksPopup");
        stage.Wait(1);
        StackManager.Instance.SpawnUIScreen("QuitConfirmPopup");
        stage.Wait(5);
        Assert.Equal("QuitConfirmPopup", StackManager.Instance.GetPeekScreenName());
    }

    /// <summary>Only its picture still slides away, and until it is gone nothing behind it can be pressed.</summary>
    [Fact]
    public void A_popup_that_closes_is_gone_at_once_and_the_next_can_come()
    {
        using var stage = Stage.Start();
        stage.Wait(2.1);
        StackManager.Instance.CommonPopUp();
        stage.Wait(1);
        StackManager.Instance.OnBackButtonPressed(true);
        Assert.False(StackManager.Instance.isCommonPopup);
        stage.Wait(.2);
        InputController.Instance.EnableInput();
        stage.PressKey(Key.Escape);
        stage.Tap("btn_play");
        Assert.Equal("MainMenu", StackManager.Instance.GetPeekScreenName());
        Assert.False(GameplayUI.Instance!.Change.IsUnderWay);

        StackManager.Instance.CommonPopUp();
        stage.Wait(2);
        Assert.Equal("CommonPopup", StackManager.Instance.GetPeekScreenName());
        Assert.Null(stage.World.FindActive("Leaving"));
        Assert.True(InputController.canInput);
    }
}
