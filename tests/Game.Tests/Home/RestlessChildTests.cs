using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Game.Shell;
using Pemko.Game.Tests.Rooms;

namespace Pemko.Game.Tests.Home;

public class RestlessChildTests
{
    static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];

    /// <summary>Nothing opens twice, gets stuck or stays out of shape, however wildly a child taps and types.</summary>
    [Theory]
    [InlineData(1, 1280, 800)]
    [InlineData(2, 1024, 768)]
    [InlineData(3, 1920, 800)]
    public void Home_is_as_it_was_after_a_wild_child(int seed, int width, int height)
    {
        using var stage = Stage.Start(new() { Seed = seed, Size = new(width, height), Keyboard = KeyboardUse.On });
        var random = new Random(seed);
        var screens = GameUIController.Instance.UICanvas!;
        stage.Wait(2.5);
        var before = Scales();

        for (int i = 0; i < 600; i++)
        {
            if (random.Next(2) == 0) stage.PressKey(keys[random.Next(keys.Length)]);
            else
            {
                stage.Press(Somewhere());
                stage.Move(Somewhere());
                stage.Release();
            }
            stage.Wait(random.NextDouble() / 10);
            Assert.Distinct(screens.Children.Select(c => c.Name).Where(name => name != "Leaving"));
        }
        stage.Wait(15);         // he may be on his way from room to room
        WayHome.Go(stage);
        for (int i = 0; i < 8 && !IsHome(); i++)
        {
            if (StackManager.Instance.PeekScreen()?.Find("btn_close") is { } cross && ScreenTraits.Of(cross.Parent).IgnoresBackKey) stage.Tap(cross.Path);        // the friends' rooms
            else stage.PressKey(Key.Escape);
            stage.Wait(i % 2 * 5);
        }

        Assert.True(IsHome());
        Assert.True(InputController.canInput);
        Assert.Equal(before, Scales());

        bool IsHome() => StackManager.Instance.GetPeekScreenName() == "MainMenu" && screens.Children.All(c => c.Name is "MainMenu" or "GameplayUI");
        Vector2 Somewhere() => (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(.5f)) * stage.World.View.CanvasSize;
        Vector2[] Scales() => [.. stage.World.Root.GetInChildren<Selectable>().Select(c => c.Object.Scale * c.Zoom)];
    }
}
