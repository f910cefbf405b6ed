using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Input;
using Pemko.Engine.Motion;
using Pemko.Engine.Scene;
using Pemko.Engine.Tests.Input;

namespace Pemko.Engine.Tests.Controls;

public sealed class ScrollTests : Scenery
{
    readonly ScrollView list;
    readonly Button first;

    /// <summary>A list of ten rows, three of which show.</summary>
    public ScrollTests()
    {
        list = Plate("list", 0, 0, 300).Add<ScrollView>();
        list.Content = new("content", list.Object) { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(.5f, 1), SizeDelta = new(0, 1000) };
        for (int i = 0; i < 10; i++) Plate($"{i}", 0, 450 - i * 100, 100, list.Content);
        first = list.Content.Find("0")!.Add<Button>();
        first.Clicked += () => Heard.Add("click");
        World.Step();
    }

    float Scrolled => list.Content!.AnchoredPosition.Y;

    [Fact]
    public void A_finger_moves_the_content_and_its_buttons_do_not_click()
    {
        list.Moved += position => Heard.Add($"{position.Y:0.0}");
        Assert.Equal(1, list.VerticalPosition);
        Down(0, 100);
        Move(0, 115);
        Step();
        Assert.Equal(0, Scrolled);
        Steps(30);
        Assert.Equal(1, first.Zoom);        // its press ended when the scrolling began
        Heard.Clear();
        Move(0, 185);
        Assert.Equal("0.9", Step());
        Assert.Equal(70, Scrolled);
        Up(0, 185);
        Steps(200);
        Assert.InRange(Scrolled, 75, 600);
        Assert.DoesNotContain("click", Heard);
        float rest = Scrolled;
        Steps(10);
        Assert.Equal(rest, Scrolled);
    }

    [Fact]
    public void A_bar_shows_the_place_and_pulls_the_list()
    {
        var bar = Plate("bar", 200, 0).Add<ScrollBar>();
        bar.Object.SizeDelta = new(20, 300);
        (bar.List, bar.Track) = (list, new("track", bar.Object));
        bar.Thumb = new("thumb", bar.Track);
        Step();
        Assert.Equal((.7f, 1), (bar.Thumb.AnchorMin.Y, bar.Thumb.AnchorMax.Y));
        Down(200, 100);
        Step();
        Assert.Equal(1, list.VerticalPosition);
        Move(200, 100 - 105);
        Step();
        Assert.Equal(.5f, list.VerticalPosition, .001);
        Up(200, -5);
        Tap(200, -149);
        Assert.Equal(0, list.VerticalPosition);
        list.Content!.SizeDelta = new(0, 200);
        Step();
        Assert.False(bar.Track.Active);
    }

    [Fact]
    public void A_listener_holds_content_that_code_moves_before_anyone_sees_it_beyond_its_end()
    {
        list.Moved += position => list.VerticalPosition = Math.Max(.5f, position.Y);
        list.FollowsFingers = false;
        list.Content!.AnimateAnchoredY(700, .3f);
        float furthest = 0;
        for (int i = 0; i < 30; i++) World.Step(draw: () => furthest = Math.Max(furthest, Scrolled));
        Assert.Equal(350, furthest, .1);
    }

    /// <summary>As at the wall of a room.</summary>
    [Fact]
    public void Content_that_a_listener_holds_against_a_finger_stays_there_when_that_lets_go()
    {
        list.Moved += _ => list.Content!.AnchoredPosition = new(0, Math.Min(Scrolled, 100));
        Down(0, -140);
        for (int y = -130; y < 140; y += 10)
        {
            Move(0, y);
            Step();
        }
        Steps(10);
        Up(0, 130);
        Steps(30);
        Assert.Equal(100, Scrolled);
    }

    [Theory]
    [InlineData(true, 20, 90)]
    [InlineData(false, 0, 0)]
    public void Beyond_its_end_it_gives_way_and_springs_back(bool elastic, float least, float most)
    {
        list.Elastic = elastic;
        Down(0, 100);
        Move(0, 80);
        Move(0, -100);
        World.Step();
        Assert.InRange(-Scrolled, least, most);
        Up(0, -100);
        Steps(120);
        Assert.Equal(0, Scrolled);
    }

    [Fact]
    public void A_touch_and_a_stop_hold_the_moving_content()
    {
        foreach (var stop in new Action[] { list.Stop, () => Down(0, 0) })
        {
            list.VerticalPosition = 1;
            Down(0, 0);
            for (int i = 1; i < 6; i++)
            {
                Move(0, i * 20);
                World.Step();
            }
            Up(0, 100);
            Steps(3);
            float before = Scrolled;
            World.Step();
            Assert.True(Scrolled > before);
            stop();
            World.Step();
            before = Scrolled;
            Steps(5);
            Assert.Equal(before, Scrolled);
        }
    }

    [Fact]
    public void Code_can_place_the_content_and_keep_fingers_away()
    {
        list.VerticalPosition = 0;
        Assert.Equal(700, Scrolled);
        list.Centre(list.Content!.Find("5")!);
        Assert.Equal(400, Scrolled);
        list.Centre(list.Content.Find("9")!);
        Assert.Equal(700, Scrolled);

        list.FollowsFingers = false;
        Down(0, 0);
        Move(0, 100);
        Up(0, 100);
        Input.Add(InputEvent.Turn(new(0, 1), World.View.CanvasToScreen(Vector2.Zero)));
        list.Content.AnchoredPosition = new(0, 2000);
        Steps(30);
        Assert.Equal(2000, Scrolled);
        list.FollowsFingers = true;
        Steps(120);
        Assert.Equal(700, Scrolled);
    }

    [Fact]
    public void The_wheel_scrolls_up_when_it_turns_away_from_the_hand()
    {
        list.VerticalPosition = 0;
        Input.Add(InputEvent.Turn(new(0, 2), World.View.CanvasToScreen(Vector2.Zero)));
        Steps(60);
        Assert.InRange(Scrolled, 700 - 2 * list.WheelStep - 1, 700 - 2 * list.WheelStep + 1);
    }

    [Fact]
    public void Drags_across_its_axis_belong_to_all_above_it_from_begin_to_end()
    {
        var pager = Plate("pager", 0, 0, 300).Add<ScrollView>();
        (pager.Horizontal, pager.Vertical) = (true, false);
        pager.Content = Plate("pages", 300, 0, 300, pager.Object);
        pager.Content.SizeDelta = new(900, 300);
        list.Object.SetParent(pager.Content, keepPlace: true);
        var outer = new SceneObject("outer").Add<DragEvents>();
        outer.Began += () => Heard.Add("began");
        outer.Ended += () => Heard.Add("ended");
        pager.Object.SetParent(outer.Object, keepPlace: true);

        Down(0, 0);
        Move(-20, 0);
        Move(-120, 50);
        Assert.Equal("began", Step());
        Assert.Equal((0f, 200f), (Scrolled, pager.Content.AnchoredPosition.X));
        Up(-120, 50);
        Assert.Equal("ended", Step());

        Steps(200);
        float page = pager.Content.AnchoredPosition.X;
        Down(0, 0);
        Move(0, 20);
        Move(-50, 120);
        Assert.Equal("", Step());
        Assert.Equal((100f, page), (Scrolled, pager.Content.AnchoredPosition.X));
    }
}
