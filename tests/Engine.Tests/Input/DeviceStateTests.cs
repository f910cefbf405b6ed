using Pemko.Engine.Input;

namespace Pemko.Engine.Tests.Input;

/// <summary>What components see that look at touches and keys by themselves in every frame.</summary>
public sealed class DeviceStateTests : Scenery
{
    string Touches()
    {
        World.Step();
        return string.Join(", ", World.Touches.Now.Select(t => $"{t.Id} {t.Phase} {t.Pixels.X}"));
    }

    [Fact]
    public void Every_touch_is_seen_to_begin_and_to_end()
    {
        Down(0, 0, 1);
        Assert.Equal("1 Began 568", Touches());
        Down(10, 0, 2);
        Up(10, 0, 2);
        Down(20, 0, 2);
        Move(5, 0, 1);
        Assert.Equal("1 Moved 573, 2 Began 578", Touches());
        Assert.Equal("1 Stationary 573, 2 Ended 578", Touches());
        Assert.Equal("1 Stationary 573, 2 Began 588", Touches());
        World.SetFocus(false);
        Assert.Equal("1 Cancelled 573, 2 Cancelled 588", Touches());
        Assert.Equal("", Touches());
        Move(0, 0);
        Assert.Equal("", Touches());
    }

    [Fact]
    public void A_finger_that_goes_down_twice_without_a_lift_does_not_stick()
    {
        Down(0, 0, 1);
        Assert.Equal("1 Began 568", Touches());
        Down(10, 0, 1);
        Up(10, 0, 1);
        Down(20, 0, 1);
        Down(30, 0, 1);
        Assert.Equal("1 Cancelled 568", Touches());
        Assert.Equal("1 Began 578", Touches());
        Assert.Equal("1 Ended 578", Touches());
        Assert.Equal("1 Began 588", Touches());
        Assert.Equal("1 Cancelled 588", Touches());
        Up(40, 0, 1);
        Assert.Equal("1 Began 598", Touches());
        Assert.Equal("1 Ended 608", Touches());
        Assert.Equal("", Touches());
    }

    [Fact]
    public void A_mouse_that_moves_on_as_its_button_is_lifted_does_not_stick()
    {
        Down(0, 0);
        Assert.Equal("0 Began 568", Touches());
        Up(10, 0);
        Move(20, 0);
        Assert.Equal("0 Ended 578", Touches());
        Assert.Equal("", Touches());
        Down(30, 0);
        Up(30, 0);
        Move(40, 0);
        Assert.Equal("0 Began 598", Touches());
        Assert.Equal("0 Ended 598", Touches());
        Assert.Equal("", Touches());
    }

    [Fact]
    public void A_touch_tells_what_it_lies_on()
    {
        var board = Plate("board", 0, 0);
        var ink = Plate("ink", 0, 0, parent: board);
        Down(0, 0);
        World.Step();
        var touch = World.Touches.Now[0];
        Assert.Equal((ink, true), (touch.Hit, touch.IsOn(board)));
        var popup = Plate("popup", 0, 0);
        Assert.Equal((popup, false), (touch.Hit, touch.IsOn(board)));
    }

    [Fact]
    public void A_key_is_pressed_in_one_frame_and_held_until_it_is_lifted()
    {
        var keys = World.Keyboard;
        Input.Add(InputEvent.Press(Key.Escape));
        Input.Add(InputEvent.Press(Key.A));
        Input.Add(InputEvent.Lift(Key.A));
        World.Step();
        Assert.Equal((true, true, true, true, false), (keys.AnyPressed, keys.WasPressed(Key.Escape), keys.WasPressed(Key.A), keys.IsHeld(Key.Escape), keys.IsHeld(Key.A)));
        Input.Add(InputEvent.Press(Key.Escape, repeat: true));
        World.Step();
        Assert.Equal((false, true), (keys.AnyPressed, keys.IsHeld(Key.Escape)));
        World.SetFocus(false);
        World.Step();
        Assert.False(keys.IsHeld(Key.Escape));
    }
}
