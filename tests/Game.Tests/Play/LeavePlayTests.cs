using System.Numerics;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Testing;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Play;

public class LeavePlayTests
{
    [Fact]
    public void The_back_key_leads_home_when_it_is_pressed_again_within_two_seconds()
    {
        using var stage = InPlay();
        stage.PressKey(Key.Escape);
        stage.Wait(2.2);
        stage.PressKey(Key.Escape);
        stage.Wait(1);
        Assert.False(GameplayUI.Instance!.Change.IsUnderWay);
        stage.PressKey(Key.Escape);
        ExpectHome(stage);
    }

    [Fact]
    public void The_cross_goes_back_to_its_place_unless_it_is_pushed_onto_the_house()
    {
        using var stage = InPlay();
        foreach (var (part, aside) in new[] { (.7f, 0), (1.5f, 300) })          // the second is a wild swipe over the board
        {
            Push(part, aside);
            stage.Wait(1);
            Assert.Equal((false, 0), (GameplayUI.Instance!.Change.IsUnderWay, GameplayUI.Instance.closegameplay.slidermenu.Value));
        }
        Push(.85f);             // held at its edge, let go on the house
        ExpectHome(stage);

        void Push(float part, float aside = 0)
        {
            var from = stage.Find("Handle").CanvasMiddle;
            stage.Press(from);
            stage.Move(from + new Vector2(250 * part, -aside), .3);
            stage.Release();
        }
    }

    /// <summary>A grown-up has begun with the mouse, then the child touches.</summary>
    [Fact]
    public void Beside_a_keyboard_a_mouse_presses_Close_but_a_finger_only_holds_the_cross()
    {
        using var stage = InPlay(KeyboardUse.On);
        stage.Press("btn_close", finger: 1);
        stage.Wait(1.2);
        Assert.True(GameplayUI.Instance!.closegameplay.IsSliderCall);

        stage.Tap("0,0", finger: 2);        // the first one is a thumb that holds the tablet
        stage.Wait(1);
        Assert.Equal((false, false), (GameplayUI.Instance.closegameplay.IsSliderCall, GameplayUI.Instance.Change.IsUnderWay));
        stage.Tap("Handle");
        ExpectHome(stage);
    }

    /// <summary>A grown-up reads what lies over the activity that was just solved.</summary>
    [Fact]
    public void Next_presses_itself_only_when_nothing_else_is_in_front_and_nobody_is_about_to_go_home()
    {
        using var stage = InPlay();
        GameplayUI.Instance!.StartRoutine(GameplayUI.Instance.NextButtonClickAfter(1));
        stage.Press("Handle");
        stage.Wait(4);
        Assert.False(GameplayUI.Instance.Change.IsUnderWay);
        StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
        stage.Release();
        stage.Wait(10);
        Assert.False(GameplayUI.Instance.Change.IsUnderWay);
        stage.Tap("btn_ok");
        stage.Until(() => GameplayUI.Instance.Change.IsUnderWay, 3, "that play goes on");
    }

    static StagePlayer InPlay(KeyboardUse keyboard = KeyboardUse.Off)
    {
        var stage = Stage.Start(new() { Keyboard = keyboard });
        stage.Wait(4);
        if (!StackManager.Instance.IsHomeInFront) stage.PressKey(Key.Enter);         // the help of keys
        stage.Until(() => StackManager.Instance.IsHomeInFront && InputController.canInput);
        stage.Tap("btn_play");
        stage.Until(() => GameplayUI.Instance!.Screen != null && InputController.canInput);
        stage.Wait(1);
        return stage;
    }

    static void ExpectHome(StagePlayer stage)
    {
        stage.Until(() => StackManager.Instance.IsHomeInFront && InputController.canInput, 8, "home");
        stage.Until(() => BackgroundMusicController.Instance.BackgroundSource!.IsClipPlaying, 3, "its tune");
    }
}
