using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class GateTests : EmptyWorld
{
    int backs;

    public GateTests()
    {
        InputController.OnBackButtonPressedEvent += _ => backs++;
        Gate.EnableInput();
    }

    static InputController Gate => InputController.Instance;

    [Fact]
    public void It_counts_real_time_and_the_latest_request_decides()
    {
        world.Clock.Scale = 0;
        Gate.DisableInputForDelay(2);
        Play(.1);
        Gate.DisableInputForDelay(.5f);
        Play(.45);
        Assert.False(InputController.canInput);
        Play(.1);
        Assert.True(InputController.canInput);

        Gate.DisableInputForDelay(1);
        Gate.DisableInput();
        Play(3);
        Assert.False(InputController.canInput);
        Gate.DisableInputForDelay(0);
        Assert.True(InputController.canInput);

        Gate.DisableInputForDelay(1);
        Gate.EnableInput();
        Gate.DisableInput();
        Play(1.5);
        Assert.False(InputController.canInput);
    }

    [Theory]
    [InlineData("GamePlay", true, false, 1)]
    [InlineData("GamePlay", false, false, 0)]
    [InlineData("GamePlay", true, true, 0)]
    [InlineData("PemkoRoom", true, false, 0)]
    [InlineData("NewActivityCC", true, false, 0)]
    [InlineData("CollectSticker", true, false, 0)]
    public void The_back_key_is_dropped_where_nobody_may_leave(string top, bool open, bool help, int expected)
    {
        StackManager.Instance.PushScreen(new SceneObject(top));
        Gate.IsIntialHelpEnable = help;
        if (!open) Gate.DisableInput();
        world.Input.Add(InputEvent.Press(Key.Escape));
        Play(.1);
        Assert.Equal(expected, backs);
    }
}
