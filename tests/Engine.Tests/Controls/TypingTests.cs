using System.Text;
using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Engine.Tests.Input;
using Pemko.Engine.Text;

namespace Pemko.Engine.Tests.Controls;

public sealed class TypingTests : Scenery
{
    readonly PretendDevice device = new();
    readonly TextField field;

    public TypingTests()
    {
        World.Provide<IDevice>(device);
        field = Plate("name", 0, 0, 300).Add<TextField>();
        field.Label = new SceneObject("label", field.Object) { SizeDelta = new(300, 60) }.Add<Label>();
        field.Placeholder = new("placeholder", field.Object);
        field.Ended += text => Heard.Add($"ended {text}");
    }

    void Type(params object[] keys)
    {
        foreach (var key in keys)
        {
            if (key is Key k) Input.Add(InputEvent.Press(k));
            else Input.Add(InputEvent.Typed((string)key));
            if (key is Key lifted and not (Key.Shift or Key.Control)) Input.Add(InputEvent.Lift(lifted));
        }
        Input.Add(InputEvent.Lift(Key.Shift));
        Input.Add(InputEvent.Lift(Key.Control));
        World.Step();
    }

    [Fact]
    public void Editing_ends_before_the_press_that_ends_it_reaches_a_button()
    {
        var send = Plate("send", 300, 0).Add<Button>();
        send.Clicked += () => Heard.Add($"sent {field.Text}");
        Type("lost");
        Tap(0, 0);
        Type("Mia");
        Assert.True(device.TakesText);
        Assert.False(field.Placeholder!.Active);
        Tap(300, 0);
        Assert.Equal("ended Mia, sent Mia", Step());
        Assert.False(device.TakesText);

        Tap(0, 0);
        Type(Key.Enter);
        Type("x");
        Assert.Equal("ended Mia", Step());
        Assert.Equal("Mia", field.Text);
    }

    [Theory]
    [InlineData("Liam", "Lia")]
    [InlineData("o\u0308", "")]
    [InlineData("a\U0001F981", "a")]
    public void Backspace_takes_a_whole_letter(string typed, string left)
    {
        field.Select();
        Type(typed, Key.Backspace);
        Assert.Equal(left, field.Text);
    }

    [Theory]
    [InlineData("abc", "abxc")]
    [InlineData("אבג", "אxבג")]
    public void Arrows_go_the_way_they_point(string typed, string after)
    {
        field.Select();
        Type(typed);
        if (typed[0] == 'a') Type(Key.Left, "x");
        else Type(Key.Right, Key.Right, "x");
        Assert.Equal(after, field.Text);
    }

    [Fact]
    public void Marked_letters_are_replaced_and_unwanted_ones_dropped()
    {
        (field.MaxLength, field.Accepts) = (5, Rune.IsLetter);
        field.Select();
        Type("a", "1", "b", "c", "\n", "d", "e", "f");
        Assert.Equal("abcde", field.Text);
        Type(Key.Shift, Key.Left, Key.Left, "x");
        Assert.Equal("abcx", field.Text);
        field.Text = "new";
        Type(Key.Home, Key.Delete, "N");
        Assert.Equal("New", field.Text);
    }

    [Fact]
    public void Letters_are_copied_cut_and_pasted()
    {
        field.Accepts = sign => sign.Value != '!';
        field.Select();
        Type("Mia Lea");
        Type(Key.Control, Key.Shift, Key.Left);
        Type(Key.Control, Key.X);
        Assert.Equal(("Mia ", "Lea"), (field.Text, device.CopiedText));
        device.CopiedText = "and\r\nBen!";
        Type(Key.Control, Key.V);
        Type(Key.Control, Key.C);           // nothing is marked
        Assert.Equal(("Mia and Ben", "and\r\nBen!"), (field.Text, device.CopiedText));
    }

    [Fact]
    public void Half_written_signs_stand_in_the_text_until_they_are_chosen()
    {
        field.Select();
        Type("ab", Key.Left);
        Input.Add(InputEvent.Composed("ni"));
        World.Step();
        Type(Key.Backspace);                // belongs to the input method
        Assert.Equal(("anib", "ab"), (field.Label!.Text, field.Text));
        Input.Add(InputEvent.Composed(""));
        Type("\u4f60");
        Assert.Equal("a\u4f60b", field.Text);
        Assert.Equal(field.Text, field.Label.Text);
        Input.Add(InputEvent.Composed("\u30df"));
        Tap(300, 300);                      // the input method would have gone on asking
        Assert.Equal("a\u4f60\u30dfb", field.Text);
    }

    [Fact]
    public void A_letter_has_lines_and_shows_where_one_writes()
    {
        field.HasLines = true;
        field.Label!.Object.Parent!.Add<Mask>();
        field.Label.Alignment = Alignment.UpperLeft;
        field.Select();
        Type("Dear", Key.Enter, "friends", Key.Up, "x", Key.Down, Key.Home, "y");
        Assert.Equal("Dearx\nyfriends", field.Text);
        for (int i = 0; i < 20; i++) Type(Key.Control, Key.End, Key.Enter);
        var (text, view) = (field.Label.Object, field.Object);
        Assert.True(text.Size.Y > view.Size.Y);
        Assert.Equal(view.CanvasPosition.Y - view.Size.Y / 2, text.CanvasPosition.Y - text.Size.Y / 2, .1f);
    }

    [Fact]
    public void A_field_that_slides_in_takes_letters_as_soon_as_it_is_in_view()
    {
        field.Object.AnchoredPosition = new(0, 2000);
        field.Select();
        Type("lost");
        field.Object.AnchoredPosition = default;
        World.Step();
        Type("Mia");
        Assert.Equal("Mia", field.Text);
    }

    [Fact]
    public void A_drop_down_opens_a_list_and_closes_it_by_a_choice_or_a_press_beside_it()
    {
        var drop = Plate("drop", 0, 200).Add<DropDown>();
        drop.Caption = new SceneObject("caption", drop.Object).Add<Label>();
        drop.List = new("pattern", drop.Object, active: false);
        var row = Plate("row", 0, -100, 80, drop.List);
        row.Add<Button>();
        new SceneObject("text", row).Add<Label>();
        drop.Options = ["Mia", "Liam"];
        drop.Changed += value => Heard.Add($"{value}");
        bool below = false;
        Plate("below", 0, 100, 80).Add<Button>().Clicked += () => below = true;

        Tap(0, 200);
        Tap(0, 200);            // as grown-ups do who press everything twice
        var list = drop.Object.Find("Dropdown List")!;
        Assert.Equal(["Mia", "Liam"], list.Children.Select(c => c.Find("text")!.Need<Label>().Text));
        Tap(0, 100);            // the rows lie above each other, the last one on top
        Assert.Equal("1", Step());
        Assert.Equal("Liam", drop.Caption.Text);
        Assert.False(drop.IsOpen);
        Assert.Null(drop.Object.Find("Dropdown List"));

        drop.Submit();
        Tap(400, 100);
        Assert.False(drop.IsOpen || below);
        Tap(0, 100);
        Assert.True(below);
    }
}
