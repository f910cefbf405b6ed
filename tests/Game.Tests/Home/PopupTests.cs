using Pemko.Engine.Drawing;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Home;

public class PopupTests
{
    [Theory]
    [InlineData("QuitConfirmPopup", "btn_No")]
    [InlineData("QuitConfirmPopup", "btn_close")]
    [InlineData("CommonPopup", "btn_ok")]
    [InlineData("NoInternetConnectionErrorPopup", "btn_ok")]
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
}
