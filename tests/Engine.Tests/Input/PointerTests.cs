using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Input;

public sealed partial class PointerTests : Scenery
{
    T Listen<T>(SceneObject o) where T : Ear, new()
    {
        var ear = o.Add<T>();
        ear.Tell = Heard.Add;
        return ear;
    }

    [Fact]
    public void A_drag_ends_with_up_then_drop_then_end_in_one_frame()
    {
        Listen<DragEar>(Plate("basket", 200, 0));
        Listen<DragEar>(Plate("apple", 0, 0));

        Down(0, 0);
        Assert.Equal("apple down, apple possible", Step());
        Move(4, 0);
        Assert.Equal("", Step());
        Move(200, 0);
        Assert.Equal("apple begin, apple drag", Step());
        Up(200, 0);
        Assert.Equal("apple up, basket drop apple, apple end", Step());
    }

    [Fact]
    public void The_first_finger_on_a_thing_keeps_it()
    {
        Listen<DragEar>(Plate("apple", 0, 0, 200));
        Down(0, 0, 1);
        Move(50, 0, 1);
        Step();
        Down(20, 0, 2);
        Move(-80, 0, 2);
        Up(-80, 0, 2);
        Assert.Equal("", Step());
        Move(70, 0, 1);
        Up(70, 0, 1);
        Assert.Equal("apple drag, apple up, apple drop apple, apple end", Step());
    }

    [Fact]
    public void Whoever_draws_hears_of_the_smallest_stroke()
    {
        var pen = Plate("paper", 0, 0, 200).Add<DragEvents>();
        pen.AtOnce = true;
        pen.Moved += () => Heard.Add("ink");
        Down(0, 0);
        Assert.Equal("", Step());
        Move(1, 0);
        Assert.Equal("ink", Step());
    }

    [Fact]
    public void A_tap_shorter_than_a_frame_clicks_and_a_drag_does_not()
    {
        Listen<ClickEar>(Plate("tapped", 0, 0));
        Listen<DragEar>(World.Root);

        Down(0, 0);
        Up(0, 0);
        Assert.Equal("Scene down, Scene possible, Scene up, tapped click", Step());
        Down(0, 0);
        Move(40, 0);
        Up(0, 0);
        Assert.Equal("Scene down, Scene possible, Scene begin, Scene drag, Scene drag, Scene up, Scene drop Scene, Scene end", Step());
    }

    [Fact]
    public void A_press_ends_when_an_object_further_up_takes_the_drag()
    {
        var list = Plate("list", 0, 0, 400);
        Listen<DragEar>(list);
        Listen<PressEar>(Plate("row", 0, 0, 100, list));

        Down(0, 0);
        Assert.Equal("row down, list possible", Step());
        Move(30, 0);
        Assert.Equal("row up, list begin, list drag", Step());
        Up(30, 0);
        Assert.Equal("list drop list, list end", Step());
    }

    [Fact]
    public void Enter_and_exit_go_to_all_objects_upwards_and_only_while_something_is_held()
    {
        var row = Plate("row", 0, 0, 300);
        Listen<SlideEar>(row);
        Listen<SlideEar>(Plate("left", -100, 0, 80, row));
        Listen<SlideEar>(Plate("right", 100, 0, 80, row));

        Move(-100, 0);
        Assert.Equal("", Step());
        Down(-100, 0);
        Assert.Equal("left enter, row enter", Step());
        Move(100, 0);
        Assert.Equal("left exit, right enter", Step());
        row.Find("right")!.AnchoredPosition = new(100, 200);        // floats away from under the resting finger
        Assert.Equal("right exit", Step());
        Up(100, 0);
        Assert.Equal("row exit", Step());
    }

    [Fact]
    public void An_event_goes_to_all_components_of_the_nearest_object_that_handles_it_and_names_the_topmost()
    {
        var card = Plate("card", 0, 0, 200);
        var first = Listen<PressEar>(card);
        Listen<PressEar>(card).Tell = text => Heard.Add("also " + text);
        Listen<PressEar>(Plate("switched off", 0, 0, 100, card)).Enabled = false;
        Plate("picture", 0, 0, 50, card.Find("switched off")).Add<Group>();
        first.Act = pointer => Heard.Add($"on {pointer.Hit!.Name}");

        Down(0, 0);
        Assert.Equal("card down, on picture, also card down", Step());
    }

    [Fact]
    public void Two_fingers_and_the_mouse_are_told_apart()
    {
        foreach (var (name, x) in new[] { ("a", -200), ("b", 0), ("c", 200) }) Listen<DragEar>(Plate(name, x, 0));

        Down(-200, 0, 7);
        Down(0, 0, 8);
        Down(200, 0);
        Assert.Equal("a down, a possible, b down, b possible, c down, c possible", Step());
        Move(200, 0, 7);
        Move(-200, 0, 8);
        Assert.Equal("a begin, a drag, b begin, b drag", Step());
        Up(-200, 0, 8);
        Up(200, 0);
        Up(200, 0, 7);
        Assert.Equal("b up, a drop b, b end, c up, a up, c drop a, a end", Step());
    }

    [Fact]
    public void Without_multi_touch_a_second_finger_is_ignored_until_the_first_is_lifted()
    {
        World.Pointers.MultiTouch = false;
        Listen<ClickEar>(Plate("a", 0, 0));
        Listen<ClickEar>(Plate("b", 200, 0));

        Down(0, 0, 1);
        Down(200, 0, 2);
        Up(0, 0, 1);
        Up(200, 0, 2);
        Assert.Equal("a click", Step());
        Down(200, 0, 2);
        Up(200, 0, 2);
        Assert.Equal("b click", Step());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cancelled_touch_and_a_lost_focus_end_the_drag_but_click_nothing(bool byFocus)
    {
        Listen<DragEar>(Plate("dragged", 0, 0));
        Listen<ClickEar>(Plate("button", 200, 0));
        Down(0, 0, 1);
        Move(50, 100, 1);
        Down(200, 0, 2);
        Step();

        if (byFocus) World.SetFocus(false);
        else
        {
            Touch(InputKind.PointerCancel, 0, 0, 2);
            Touch(InputKind.PointerCancel, 0, 0, 1);
        }
        Assert.Equal("dragged up, dragged end", Step());
        Up(200, 0, 2);
        Assert.Equal("", Step());
    }

    [Fact]
    public void Clearing_the_dragged_object_ends_the_touch_for_it()
    {
        Listen<DragEar>(Plate("answer", 0, 0));
        Listen<SlideEar>(Plate("target", 200, 0)).Act = pointer => pointer.Dragged = null;

        Down(0, 0);
        Move(100, 0);
        Step();
        Move(200, 0);
        Assert.Equal("target enter", Step());
        Up(200, 0);
        Assert.Equal("target exit", Step());
    }

    [Fact]
    public void Handlers_may_fail_hide_and_destroy_without_stopping_the_others()
    {
        var fruit = Plate("fruit", 0, 0);
        var basket = Plate("basket", 200, 0);
        Listen<DragEar>(basket).Act = _ => fruit.DestroyNow();
        var fails = Listen<DragEar>(fruit);
        fails.Act = _ => throw new InvalidOperationException("oops");
        Listen<PressEar>(fruit);

        Down(0, 0);
        Assert.Equal("fruit down, fruit down, fruit possible", Step());
        fails.Act = null;
        Move(200, 0);
        Up(200, 0);
        Assert.Equal("fruit begin, fruit drag, fruit up, fruit up, basket drop fruit", Step());
        Assert.Contains("oops", Assert.Single(Errors));

        var bubble = Plate("bubble", 0, 0);
        Listen<PressEar>(bubble).Act = _ => bubble.Destroy();
        Listen<ClickEar>(bubble);
        Down(0, 0);
        Up(0, 0);
        Assert.Equal("bubble down", Step());
    }

    [Fact]
    public void Hits_follow_canvas_order_then_sibling_order_and_skip_what_takes_no_touches()
    {
        Plate("low", 0, 0);
        var raised = Plate("raised", 0, 0);
        raised.Add<SubCanvas>().Order = 2;
        Plate("see-through", 0, 0).Need<Graphic>().Opacity = 0;
        Plate("deaf", 0, 0).Need<Graphic>().TakesTouches = false;
        Plate("tiny", 0, 0).Scale = Vector2.Zero;
        Plate("turned over", 0, 0).Scale = new(0, 1);
        var found = new List<SceneObject>();

        string At(float x, float y)
        {
            World.Pointers.ObjectsAt(World.View.CanvasToScreen(new(x, y)), found);
            return string.Join(" ", found.Select(o => o.Name));
        }

        Assert.Equal("see-through low", At(0, 0));
        raised.Add<TouchReceiver>();
        Assert.Equal("raised see-through low", At(0, 0));
        var inner = Plate("inner", 0, 0, parent: raised);
        inner.Add<SubCanvas>().Order = 1;
        inner.Add<TouchReceiver>();
        raised.Get<TouchReceiver>()!.Destroy();
        Assert.Equal("inner see-through low", At(0, 0));
        Assert.Equal("", At(200, 0));
    }

    [Fact]
    public void A_popup_covers_the_raised_pieces_of_the_board_behind_it()
    {
        var board = Plate("board", 0, 0);
        var piece = Plate("piece", 0, 0, parent: board);
        Plate("title", 0, 0, parent: board);
        var popup = Plate("popup", 0, 0);
        piece.Add<TouchReceiver>();
        var canvas = piece.Add<SubCanvas>();
        canvas.Order = 2;

        var found = new List<SceneObject>();
        string At()
        {
            World.Pointers.ObjectsAt(World.View.CanvasToScreen(default), found);
            return string.Join(" ", found.Select(o => o.Name));
        }

        Assert.Equal("piece popup title board", At());
        board.Add<Layer>();
        Assert.Equal("popup piece title board", At());
        canvas.Order = -1;
        Assert.Equal("popup title board piece", At());
        canvas.Order = 3;
        board.Add<SubCanvas>().Order = 1;           // the whole board comes to the front
        board.Add<TouchReceiver>();
        Assert.Equal("piece title board popup", At());
        popup.Active = false;
        Assert.Equal("piece title board", At());
    }
}
