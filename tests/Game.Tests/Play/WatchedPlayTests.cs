using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using SkiaSharp;

namespace Pemko.Game.Tests.Play;

public class WatchedPlayTests
{
    /// <summary>There screens are read and drawn ahead on other threads.</summary>
    [Fact]
    public void Play_goes_on_in_a_window_too()
    {
        using var stage = Stage.Start();
        using var surface = SKSurface.Create(new SKImageInfo(64, 40));
        var window = new Renderer(stage.World) { IsWatched = true };
        stage.Until(() => StackManager.Instance.IsHomeInFront && InputController.canInput);
        stage.Tap("btn_play");
        stage.Until(() => GameplayUI.Instance!.Screen.Exists() && InputController.canInput);
        var first = GameplayUI.Instance!.Screen;
        window.Draw(surface.Canvas);
        GameplayUI.Instance.NextButtonClick();
        stage.Until(() => GameplayUI.Instance.Screen is { } next && next != first && InputController.canInput);
    }
}
