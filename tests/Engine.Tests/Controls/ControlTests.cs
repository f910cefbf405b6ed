using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Tests.Input;

namespace Pemko.Engine.Tests.Controls;

public sealed class ControlTests : Scenery
{
    [Fact]
    public void A_button_clicks_gives_way_and_springs_back_without_touching_the_scale()
    {
        var plate = Plate("button", 0, 0);
        var button = plate.Add<Button>();
        int clicks = 0;
        button.Clicked += () => clicks++;

        Down(49, 49);
        Steps(10);
        Assert.Equal(.92f, button.Zoom);
        Move(60, 60);           // slides off and comes back
        Steps(30);
        Assert.Equal(1, button.Zoom);
        Move(49, 49);
        Steps(10);
        Assert.Equal(.92f, button.Zoom);
        Up(49, 49);
        Steps(30);
        Assert.Equal((1, 1, Vector2.One), (clicks, button.Zoom, plate.Scale));

        Down(0, 0);
        Steps(10);
        plate.Active = false;
        plate.Active = true;
        Assert.Equal(1, button.Zoom);

        button.Interactable = false;
        Tap(0, 0);
        button.Submit();
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData("plain", true)]
    [InlineData("outside", false)]
    [InlineData("flat", false)]
    [InlineData("group without touches", false)]
    [InlineData("canvas switched off", false)]
    [InlineData("canvas without receiver", false)]
    [InlineData("further down a list", true)]
    public void Keys_press_only_what_a_finger_could(string place, bool usable)
    {
        var holder = new SceneObject("holder") { SizeDelta = new(100) };
        var button = Plate("button", place is "outside" or "further down a list" ? 2000 : 0, 0, parent: holder).Add<Button>();
        int clicks = 0;
        button.Clicked += () => clicks++;
        if (place == "flat") holder.Scale = Vector2.Zero;
        if (place == "group without touches") holder.Add<Group>().TakesTouches = false;
        if (place.StartsWith("canvas", StringComparison.Ordinal)) holder.Add<SubCanvas>().Enabled = place != "canvas switched off";
        if (place == "canvas switched off") holder.Add<TouchReceiver>();
        if (place == "further down a list") holder.Add<ScrollView>();
        button.Submit();
        Assert.Equal((usable, usable ? 1 : 0), (button.IsUsable, clicks));
    }

    [Fact]
    public void Keys_go_from_control_to_control_and_press()
    {
        var controls = new[] { (-200, 0), (0, 0), (200, 0), (0, 150) }.Select(p => Plate($"{p}", p.Item1, p.Item2).Add<Button>()).ToArray();
        var (left, middle, right, above) = (controls[0], controls[1], controls[2], controls[3]);
        var selection = World.Selection;
        foreach (var control in controls)
        {
            control.Selected += () => Heard.Add($"+{control.Object.Name}");
            control.Deselected += () => Heard.Add($"-{control.Object.Name}");
            control.Clicked += () => Heard.Add("click");
        }
        above.Right = left;
        middle.FindsNeighbours = false;
        middle.Left = left;

        Tap(0, 0);
        Assert.Same(middle, selection.Selected);
        Press(Key.Right);
        Assert.Same(middle, selection.Selected);
        Press(Key.Left);
        Assert.Same(left, selection.Selected);
        right.Interactable = false;
        Press(Key.Right);
        Press(Key.Enter);
        Assert.Equal("+(0, 0), click, -(0, 0), +(-200, 0), -(-200, 0), +(0, 0), click", string.Join(", ", Heard));

        above.Select();
        Press(Key.Right);
        Assert.Same(left, selection.Selected);
        selection.FollowsKeys = false;
        Press(Key.Right);
        Assert.Same(left, selection.Selected);
        left.Object.Destroy();
        Assert.Null(selection.Selected);
    }

    [Fact]
    public void Toggles_tell_every_change_and_which_were_pressed_and_of_a_group_one_is_on()
    {
        var group = World.Root.Add<ToggleGroup>();
        var toggles = World.Build(() =>
        {
            foreach (var (name, x) in new[] { ("a", 0), ("b", 200) })
            {
                var toggle = Plate(name, x, 0).Add<Toggle>();
                (toggle.Group, toggle.IsOn) = (group, name == "b");
                toggle.OnMark = new("mark", toggle.Object);
                toggle.Changed += on => Heard.Add($"{name} {on}");
                toggle.Switched += on => Heard.Add($"{name} pressed");
            }
            return World.Root;
        }).GetInChildren<Toggle>().ToArray();

        Step();
        Assert.False(toggles[0].OnMark!.Active);
        Tap(0, 0);
        Tap(0, 0);
        Assert.Equal("b False, a True, a pressed", Step());
        Assert.True(toggles[0].OnMark!.Active);
        toggles[1].IsOn = true;
        Assert.Equal("a False, b True", Step());
        group.AllowsNone = true;
        Tap(200, 0);
        Assert.Equal("b False, b pressed", Step());
        Assert.Null(group.Chosen);
    }

    [Theory]
    [InlineData(SliderDirection.LeftToRight, 50, 0, 7.5f)]
    [InlineData(SliderDirection.RightToLeft, 50, 0, 2.5f)]
    [InlineData(SliderDirection.BottomToTop, 0, -50, 2.5f)]
    [InlineData(SliderDirection.TopToBottom, 0, -50, 7.5f)]
    public void A_slider_goes_where_the_finger_goes(SliderDirection direction, float x, float y, float value)
    {
        var track = Plate("track", 0, 0, 200);
        var slider = track.Add<Slider>();
        slider.Handle = Plate("handle", 0, 0, 20, track);
        slider.Pushed += v => Heard.Add($"{v:0.##}");
        (slider.Value, slider.Max, slider.Direction) = (5, 10, direction);
        Assert.Equal(5, slider.Value);

        Down(5, 5);                     // takes the handle beside its middle: nothing jumps
        Assert.Equal("", Step());
        Move(5 + x, 5 + y);
        Assert.Equal($"{value}", Step());
        Move(900, 900);
        Up(900, 900);
        Step();
        Assert.Equal(direction is SliderDirection.LeftToRight or SliderDirection.BottomToTop ? 10 : 0, slider.Value);
        Assert.InRange(Vector2.Distance(slider.Handle.LocalPosition, Vector2.Zero), 99.9f, 100.1f);
        slider.Whole = true;
        Tap(x, y);
        Assert.Equal(MathF.Round(value), slider.Value);
    }
}
