using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class GateTests : EmptyWorld
{
    int backs;

    public GateTests()
    {
        InputController.OnBackButtonPressedEvent.Hear(_ => backs++);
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

    [Fact]
    public void A_change_holds_it_however_the_change_ends_and_nobody_else_opens_it()
    {
        var screen = new SceneObject("Screen").Add<Changing>();
        screen.StartRoutine(screen.Change());
        Gate.EnableInput();
        Gate.DisableInputForDelay(0);
        Play(.5);
        Assert.False(InputController.canInput);
        Play(.6);
        Assert.True(InputController.canInput);

        screen.StartRoutine(screen.Change());
        using (Gate.Hold()) screen.Object.DestroyNow();        // two changes at once, and one of them dies
        Assert.True(InputController.canInput);
    }

    /// <summary>On a slow machine real time runs ahead of the game's.</summary>
    [Fact]
    public void A_pressed_button_takes_no_second_press_before_its_action()
    {
        int acted = 0;
        var (screen, button) = (new SceneObject("Screen").Add<Changing>(), new SceneObject("Button"));
        world.Clock.Scale = .2f;
        Assert.True(screen.AnswerPress(button, () => acted++));
        Play(1.5);
        Assert.False(screen.AnswerPress(button, () => acted++));
        Play(.5);
        Assert.Equal((1, true), (acted, InputController.canInput));
    }

    [Theory]
    [InlineData("play", true, false, 1)]
    [InlineData("play", false, false, 0)]
    [InlineData("play", true, true, 0)]
    [InlineData("room", true, false, 0)]
    [InlineData("reward", true, false, 0)]
    public void The_back_key_is_dropped_where_nobody_may_leave(string top, bool open, bool help, int expected)
    {
        var screen = new SceneObject(top);
        var traits = screen.Add<ScreenTraits>();
        (traits.IsPlay, traits.IsReward, traits.IgnoresBackKey) = (top != "room", top == "reward", top == "room");
        StackManager.Instance.PushScreen(screen);
        Gate.IsIntialHelpEnable = help;
        if (!open) Gate.DisableInput();
        world.Input.Add(InputEvent.Press(Key.Escape));
        Play(.1);
        Assert.Equal(expected, backs);
    }

    sealed class Changing : Component
    {
        internal IEnumerator<Wait> Change()
        {
            using var rest = Gate.Hold();
            yield return Wait.Seconds(1);
        }
    }
}
