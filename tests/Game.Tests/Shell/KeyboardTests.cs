using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;
using Pemko.Game.Shell.Lists;

namespace Pemko.Game.Tests.Shell;

public sealed class KeyboardTests : EmptyWorld
{
    readonly PretendDevice device = new() { Keyboard = KeyboardUse.On };
    readonly List<string> pressed = [];
    readonly SceneObject frame, marker;

    public KeyboardTests()
    {
        world.Provide<IDevice>(device);
        var home = new SceneObject("Keys");
        frame = new("HighLightImage", home, active: false);
        marker = new("Offline", home, active: false);
        _ = new SceneObject("icon", marker);
        var controller = home.Add<KeyboardNavigationController>();
        (controller.canvas, controller.HighlightImage, controller.wifiObject) = (home, frame, marker);
    }

    [Fact]
    public void Keys_move_over_the_screen_in_front_and_press_there_alone()
    {
        var below = Screen("Home", "Play", "Room");
        Play(1);
        Assert.Equal("Play", Framed);
        var popup = Screen("Popup", "Close", "Ok");
        Control(popup, "Ok").Clicked += () => StackManager.Instance.PopScreeen()!.Destroy();
        Play(1);

        Type(Key.Right, Key.Right);
        Assert.Equal("Ok", Framed);
        Type(Key.Enter);
        Assert.Equal(["Ok"], pressed);

        Type(Key.Enter);                        // nothing is selected any more
        Type(Key.Tab, Key.Tab);
        Assert.Equal("Room", Framed);
        Type(Key.Space, Key.Escape, Key.Space);
        Assert.Equal(["Ok", "Room"], pressed);
        Assert.Equal("Keys", frame.Parent!.Name);
    }

    [Fact]
    public void Hidden_controls_are_stepped_over_and_unlisted_ones_left_out()
    {
        var screen = Screen("Home", "A", "B", "C", "D");
        var (a, b, c, d) = (Control(screen, "A"), Control(screen, "B"), Control(screen, "C"), Control(screen, "D"));
        (a.Right, b.Right, c.Right) = (b, c, d);
        screen.Get<ExplicitKeyboardNavigation>()!.Controls = [a, b, c];
        Play(1);

        b.Object.Active = false;
        Type(Key.Right);
        Assert.Equal("C", Framed);
        Type(Key.Right);
        Assert.Equal("C", Framed);
    }

    [Fact]
    public void Tab_alone_reaches_every_control_and_goes_round()
    {
        var screen = Screen("Home", "A", "B", "C", "D");
        foreach (var (name, row) in new[] { ("C", 1), ("D", 2) }) screen.Find(name)!.AnchoredPosition = screen.Find("A")!.AnchoredPosition - new Vector2(0, 120 * row);
        Control(screen, "B").Interactable = false;
        screen.Get<ExplicitKeyboardNavigation>()!.Aside = [Control(screen, "C")];
        Play(1);
        Type(Key.Down);
        Assert.Equal("D", Framed);
        Type(Key.Up);
        var reached = "";
        for (int i = 0; i < 4; i++)
        {
            reached += Framed;
            Type(Key.Tab);
        }
        world.Input.Add(InputEvent.Press(Key.Shift));
        Type(Key.Tab, Key.Tab);
        Assert.Equal("ACDA, D", $"{reached}, {Framed}");
    }

    [Fact]
    public void An_open_drop_down_takes_all_keys_until_one_of_its_rows_is_chosen()
    {
        var screen = Screen("Home", "Play");
        var list = new SceneObject("List", new SceneObject("Names", screen) { AnchoredPosition = new(0, 200) }, active: false);
        list.Add<VerticalLayout>();
        new SceneObject("Row", list) { SizeDelta = new(100, 40) }.Add<Button>();
        var names = list.Parent!.Add<DropDown>();
        (names.List, names.Options) = (list, ["Ana", "Ben", "Cem"]);
        Play(1);

        Type(Key.Up, Key.Enter);
        Play(.1f);
        Assert.Equal("Ana", Framed);
        Type(Key.Down, Key.Down, Key.Down);
        Assert.Equal("Cem", Framed);
        Type(Key.Enter);
        Assert.Equal((2, "Names"), (names.Value, Framed));
        Assert.Empty(pressed);
    }

    [Fact]
    public void A_list_scrolls_along_with_the_keys_but_not_under_a_finger()
    {
        var screen = Screen("Home");
        var view = new SceneObject("List", screen) { SizeDelta = new(200, 300) };
        var content = new SceneObject("Content", view) { SizeDelta = new(200, 1000) };
        for (int i = 0; i < 10; i++)
        {
            var row = new SceneObject($"Row {i}", content) { SizeDelta = new(200, 100), AnchoredPosition = new(0, 450 - 100 * i) };
            row.Add<Button>();
            row.Add<SelectScrollObject>();
        }
        var list = view.Add<ScrollView>();
        list.Content = content;
        list.VerticalPosition = 1;
        Play(1);

        Type(Key.Down, Key.Down, Key.Down, Key.Down);
        Assert.Equal("Row 4", Framed);
        Assert.Equal(4 / 7f, list.VerticalPosition, .01f);         // in the middle
        Type(Key.Down, Key.Down, Key.Down, Key.Down, Key.Down);
        Assert.Equal(0, list.VerticalPosition, .01f);

        new SceneObject("Skin", content.Find("Row 7")) { SizeDelta = new(200, 100) }.Add<TouchArea>();
        world.Input.Add(InputEvent.Touch(InputKind.PointerDown, world.View.CanvasToScreen(content.Find("Row 7")!.CanvasPosition)));
        Play(.1f);
        Assert.True(Control(content, "Row 7").IsSelected);
        Assert.Equal(0, list.VerticalPosition, .01f);
    }

    [Fact]
    public void The_frame_outlives_the_control_it_surrounds_and_gives_way_to_the_mouse()
    {
        var screen = Screen("Home", "A", "B");
        Play(1);
        Control(screen, "A").Object.Destroy();
        Play(.1f);
        Assert.Equal((false, "Keys"), (frame.ActiveInScene, frame.Parent!.Name));

        Type(Key.Right);
        Assert.Equal("B", Framed);
        world.Input.Add(InputEvent.Touch(InputKind.PointerDown, new(5, 5)));
        Play(.1f);
        Assert.False(frame.ActiveInScene);
    }

    [Fact]
    public void Without_a_keyboard_keys_do_nothing()
    {
        device.Keyboard = KeyboardUse.Off;
        Screen("Home", "A", "B");
        Play(1);
        Type(Key.Right, Key.Enter);
        Assert.False(frame.ActiveInScene);
        Assert.Empty(pressed);
    }

    [Fact]
    public void A_lost_network_shows_and_its_return_closes_the_question_about_it()
    {
        Screen("Home");
        Screen("NoInternetConnectionErrorPopup").Add<ScreenTraits>().IsAboutNetwork = true;
        device.IsOnline = false;
        Play(4.1f);
        Assert.True(marker.ActiveInScene);

        device.IsOnline = true;
        Play(15);
        Assert.Equal("Home", StackManager.Instance.GetPeekScreenName());
        Assert.Equal((true, false), (marker.Active, marker.Children[0].Active));
        Play(3);
        Assert.False(marker.Active);
    }

    string? Framed => frame.ActiveInScene ? frame.Parent!.Name : null;

    /// <summary>A screen with a row of buttons.</summary>
    SceneObject Screen(string name, params string[] buttons)
    {
        var screen = new SceneObject(name);
        foreach (var button in buttons)
            new SceneObject(button, screen) { SizeDelta = new(100, 100), AnchoredPosition = new(120 * screen.Children.Count, 0) }.Add<Button>().Clicked += () => pressed.Add(button);
        screen.Add<ExplicitKeyboardNavigation>();
        StackManager.Instance.PushScreen(screen);
        return screen;
    }

    static Button Control(SceneObject screen, string name) => screen.Find(name)!.Need<Button>();

    void Type(params Key[] keys)
    {
        foreach (var key in keys)
        {
            world.Input.Add(InputEvent.Press(key));
            world.Input.Add(InputEvent.Lift(key));
            world.Step();
        }
    }
}
