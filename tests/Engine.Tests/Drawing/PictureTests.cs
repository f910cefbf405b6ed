using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    const string White = "#ffffff", Red = "#ff0000", Blue = "#0000ff", Green = "#00ff00";

    readonly DrawnWorld drawn = new();

    public PictureTests()
    {
        drawn.AddSvg("red", """<rect width="100" height="100" fill="#ff0000"/>""");
        drawn.AddSvg("blue", """<rect width="100" height="100" fill="#0000ff"/>""");
        drawn.AddSvg("disc", """<circle cx="50" cy="50" r="30" fill="#ff0000"/>""");
        drawn.AddSvg("wide", """<rect width="20" height="10" fill="#ff0000"/>""", 20, 10);
    }

    public void Dispose() => drawn.Dispose();

    /// <summary>Colours left, right, at the top and at the bottom.</summary>
    string Sides() => string.Join(" ", new[] { drawn.At(10, 50), drawn.At(90, 50), drawn.At(50, 10), drawn.At(50, 90) }.Select(c => c == Red ? "red" : "-"));

    [Theory]
    [InlineData(Fill.Horizontal, Side.Left, .3f, "red - - -")]
    [InlineData(Fill.Horizontal, Side.Right, .3f, "- red - -")]
    [InlineData(Fill.Vertical, Side.Top, .3f, "- - red -")]
    [InlineData(Fill.Vertical, Side.Bottom, .3f, "- - - red")]
    [InlineData(Fill.Radial, Side.Top, .3f, "- red red -")]
    [InlineData(Fill.Radial, Side.Left, .9f, "red red red red")]
    [InlineData(Fill.Whole, Side.Left, .3f, "red red red red")]
    [InlineData(Fill.Radial, Side.Top, 0f, "- - - -")]
    public void Shows_the_filled_part(Fill fill, Side from, float amount, string sides)
    {
        var picture = drawn.Show("red");
        (picture.Fill, picture.FillFrom, picture.FillAmount) = (fill, from, amount);
        if (fill == Fill.Radial) picture.Object.Rotation = 5;       // begins just before the middle of a side
        drawn.Frame();
        Assert.Equal(sides, Sides());
    }

    [Fact]
    public void Keeps_its_proportions_and_knows_its_size()
    {
        var picture = drawn.Show("wide");
        picture.KeepProportions = true;
        drawn.Frame();
        Assert.Equal("red red - -", Sides());
        picture.NativeSize();
        Assert.Equal(new Vector2(20, 10), picture.Object.Size);
        picture.Sprite = "missing";
        picture.NativeSize();
        Assert.Equal(new Vector2(20, 10), picture.Object.Size);
    }

    [Fact]
    public void An_object_without_a_size_gets_that_of_its_picture()
    {
        var picture = new SceneObject("any").Add<Picture>();
        picture.Sprite = "wide";
        Assert.Equal(new Vector2(20, 10), picture.Object.Size);
        picture.Sprite = "red";
        Assert.Equal(new Vector2(100), picture.Object.Size);
        picture.Object.Size = new(30);
        picture.Sprite = "wide";
        Assert.Equal(new Vector2(30), picture.Object.Size);
    }

    [Fact]
    public void Borders_keep_their_width_when_the_picture_is_stretched()
    {
        drawn.Files["ui/borders.json"] = """{"frame": [5, 5, 5, 5]}"""u8.ToArray();
        drawn.AddSvg("ui/frame", """<rect width="20" height="20" fill="#0000ff"/><rect x="4" y="4" width="12" height="12" fill="#ff0000"/>""", 20, 20);
        drawn.Show("ui/frame");
        drawn.Frame();
        Assert.Equal((Blue, Red, Red, Blue), (drawn.At(2, 50), drawn.At(5, 50), drawn.At(94, 94), drawn.At(97, 97)));
    }

    /// <summary>Margins can leave less than nothing of a place.</summary>
    [Theory]
    [InlineData("red")]
    [InlineData("ui/frame")]
    public void A_picture_without_room_is_not_drawn(string name)
    {
        drawn.Files["ui/borders.json"] = """{"frame": [5, 5, 5, 5]}"""u8.ToArray();
        drawn.AddSvg("ui/frame", """<rect width="20" height="20" fill="#ff0000"/>""", 20, 20);
        drawn.Show(name).Object.SizeDelta = new(-140, -130);
        drawn.Frame(20);
        Assert.Equal(White, drawn.At(50, 50));
        Assert.Empty(drawn.Pictures.Find(name)!.Renditions);
    }

    /// <summary>Else its border would change its width with every pixel.</summary>
    [Fact]
    public void The_edge_of_a_creeping_picture_with_borders_is_smooth()
    {
        drawn.Files["ui/borders.json"] = """{"frame": [5, 5, 5, 5]}"""u8.ToArray();
        drawn.AddSvg("ui/frame", "<rect width='20' height='20' fill='#0000ff'/>", 20, 20);
        var frame = drawn.Show("ui/frame").Object;
        frame.SizeDelta = new(-40);
        drawn.Frame(20);
        frame.AnchoredPosition = new(.5f, 0);
        drawn.Frame();
        Assert.Equal((White, Blue), (drawn.At(19, 50), drawn.At(21, 50)));
        Assert.DoesNotContain(drawn.At(20, 50), new[] { White, Blue });
    }

    [Fact]
    public void What_scrolls_by_whole_pixels_stays_sharp()
    {
        drawn.AddSvg("lines", string.Concat(Enumerable.Range(0, 50).Select(i => $"<rect x='{i * 2}' width='1' height='100'/>")));
        var lines = drawn.Show("lines").Object;
        lines.AnchoredPosition = new(.5f, 0);
        drawn.Frame(2);
        for (int i = 0; i < 5; i++)
        {
            lines.AnchoredPosition += new Vector2(3, 0);
            drawn.Frame();
            Assert.Equal(["#000000", White], new[] { drawn.At(50, 50), drawn.At(51, 50) }.Order());
        }
        lines.AnchoredPosition += new Vector2(.4f, 0);
        drawn.Frame();
        Assert.NotEqual(["#000000", White], new[] { drawn.At(50, 50), drawn.At(51, 50) }.Order());
    }

    [Fact]
    public void What_creeps_in_every_second_frame_does_not_flicker()
    {
        drawn.AddSvg("line", "<rect x='50' width='9' height='100'/>");
        var line = drawn.Show("line").Object;
        drawn.Frame(2);
        for (int i = 0; i < 5; i++)
        {
            line.AnchoredPosition += new Vector2(.4f, 0);
            drawn.Frame();
            var edge = Edge();
            drawn.Frame();
            Assert.Equal(edge, Edge());
        }
        string Edge() => string.Concat(Enumerable.Range(48, 6).Select(x => drawn.At(x, 50)));
    }

    [Fact]
    public void Between_creeping_neighbours_no_seam_shows()
    {
        var (left, right) = (drawn.Show("red").Object, drawn.Show("red").Object);
        (left.AnchorMax, right.AnchorMin) = (new(.5f, 1), new(.5f, 0));
        drawn.Frame();
        for (int i = 0; i < 5; i++)
        {
            left.AnchoredPosition = right.AnchoredPosition += new Vector2(.3f, 0);
            drawn.Frame();
            Assert.All(Enumerable.Range(45, 10), x => Assert.Equal(Red, drawn.At(x, 50)));
        }
    }

    [Fact]
    public void A_panorama_is_drawn_in_strips_without_a_seam()
    {
        const int Width = 6000, Pole = 1024;        // every pole stands on a seam
        drawn.AddSvg("street", $"<rect width='{Width}' height='100' fill='#ff0000'/>" + string.Concat(Enumerable.Range(1, 5).Select(i => $"<rect x='{i * Pole - 2}' width='4' height='100' fill='#0000ff'/>")), Width, 100);
        var street = drawn.Show("street").Object;
        (street.AnchorMin, street.AnchorMax, street.SizeDelta) = (new(.5f), new(.5f), new(Width, 100));
        street.AnchoredPosition = new(Width / 2 - 3 * Pole, 0);         // the third pole in the middle
        drawn.Frame(2);
        Assert.Equal(string.Concat(Enumerable.Repeat(Red, 8).Concat(Enumerable.Repeat(Blue, 4)).Concat(Enumerable.Repeat(Red, 8))), string.Concat(Enumerable.Range(40, 20).Select(x => drawn.At(x, 50))));
        Assert.Empty(drawn.Pictures.Find("street")!.Renditions);
    }

    [Fact]
    public void Looks_change_colours_but_not_the_shape()
    {
        var disc = drawn.Show("disc");
        string Middle()
        {
            drawn.Frame();
            Assert.Equal(White, drawn.At(50, 5));
            return drawn.At(50, 50);
        }
        disc.Silhouette = Color.Parse("#0000ff");
        Assert.Equal(Blue, Middle());
        (disc.Silhouette, disc.Saturation) = (Color.Clear, 0);
        Assert.Equal("#363636", Middle());
        (disc.Saturation, disc.Tint) = (1, new Color(.2f, 1, 1));
        Assert.Equal("#330000", Middle());
        (disc.Tint, disc.Pattern) = (Color.White, "blue");
        Assert.Equal("#000000", Middle());
        (disc.Pattern, disc.OutlineWidth, disc.OutlineColor) = (null, 10, Color.Parse("#00ff00"));
        Assert.Equal(Red, Middle());
        Assert.Equal((Green, Green, White), (drawn.At(50, 13), drawn.At(15, 50), drawn.At(50, 7)));
    }

    [Fact]
    public void What_lies_below_a_clipping_picture_shows_only_inside_its_shape()
    {
        var disc = drawn.Show("disc");
        disc.ClipsChildren = true;
        disc.Opacity = 0;
        var child = drawn.Show("blue", disc.Object);
        drawn.Frame();
        Assert.Equal((Blue, White), (drawn.At(50, 50), drawn.At(10, 50)));
        child.IsClipped = false;
        drawn.Frame();
        Assert.Equal((Blue, Blue), (drawn.At(50, 50), drawn.At(10, 50)));
    }

    [Fact]
    public void A_faded_mask_cuts_where_it_is_now()
    {
        var disc = drawn.Show("disc");
        disc.ClipsChildren = true;
        disc.Object.Stretch();
        drawn.Show("blue", disc.Object).Object.SizeDelta = new(200, 0);
        drawn.Frame(3);
        disc.Opacity = 0;
        drawn.Frame(3);
        disc.Object.AnchoredPosition = new(40, 0);
        drawn.Frame(3);
        Assert.Equal((Blue, White), (drawn.At(90, 50), drawn.At(30, 50)));
    }

    [Fact]
    public void A_group_may_fade_as_one()
    {
        var pile = drawn.Show("blue").Object;
        drawn.Show("disc", pile);
        var lifted = drawn.Show("red", pile).Object;
        (lifted.AnchorMax, lifted.SizeDelta) = (new(.1f, .1f), default);
        lifted.Add<SubCanvas>().Order = 1;
        var group = pile.Add<Group>();
        group.Opacity = .5f;
        drawn.Frame(2);
        Assert.Equal("#bf3f7f", drawn.At(50, 50));         // blue shines through the disc
        group.FadesAsOne = true;
        drawn.Frame(2);
        Assert.Equal(("#ff7e7e", "#7e7eff", "#bf3f7f"), (drawn.At(50, 50), drawn.At(95, 50), drawn.At(5, 95)));
    }

    [Fact]
    public void Only_what_shows_is_drawn_below_a_full_opaque_picture()
    {
        var below = new SceneObject("below").Add<Counting>();
        var cover = drawn.Show("red");
        drawn.Frame(3);
        int seen = below.Times;
        drawn.Frame(3);
        Assert.Equal(seen, below.Times);
        cover.Opacity = .9f;
        drawn.Frame();
        cover.Opacity = 1;
        cover.Object.AnchoredPosition = new(1, 0);
        drawn.Frame();
        Assert.Equal(seen + 2, below.Times);
    }

    sealed class Counting : Graphic
    {
        public int Times { get; private set; }

        protected internal override void Draw(in Painter painter) => Times++;
    }

    [Fact]
    public void A_mask_cuts_off_at_its_rounded_rectangle_and_nothing_after_it()
    {
        var window = new SceneObject("window") { SizeDelta = new(60, 60) };
        window.Add<Mask>().Corner = 30;
        drawn.Show("red", window).Object.SizeDelta = new(100, 100);
        drawn.Frame();
        Assert.Equal((Red, White, White), (drawn.At(50, 50), drawn.At(50, 15), drawn.At(24, 24)));
        drawn.Show("blue");
        drawn.Frame();
        Assert.Equal(Blue, drawn.At(50, 15));
    }

    [Fact]
    public void A_lifted_canvas_leaves_the_masks_above_it_and_keeps_its_own()
    {
        var list = new SceneObject("list") { SizeDelta = new(20, 20) };
        list.Add<Mask>();
        var card = drawn.Show("red", list).Object;
        card.SizeDelta = new(60, 60);
        var canvas = card.Add<SubCanvas>();
        drawn.Frame();
        Assert.Equal((Red, White), (drawn.At(30, 30), drawn.At(5, 50)));
        card.Add<Mask>();
        drawn.Show("blue", card).Object.SizeDelta = new(100, 100);
        drawn.Frame();
        Assert.Equal((Blue, White), (drawn.At(30, 30), drawn.At(5, 50)));
        canvas.Destroy();
        drawn.Frame();
        Assert.Equal(White, drawn.At(30, 30));
    }

    [Fact]
    public void An_object_is_captured_as_large_as_its_rectangle_and_without_its_surroundings()
    {
        drawn.Show("blue");
        var card = new SceneObject("card") { SizeDelta = new(20, 10), Scale = new(2), Rotation = 30, AnchoredPosition = new(30, 0) };
        card.Add<Group>().Opacity = .5f;
        var left = drawn.Show("red", card).Object;
        (left.AnchorMax, left.SizeDelta) = (new(.5f, 1), default);
        drawn.Frame();
        var picture = new Renderer(drawn.World).Capture(card, 3);
        Assert.Equal((60, 30), (picture.Width, picture.Height));
        Assert.Equal((new Pixel(255, 0, 0, 128), default(Pixel)), (picture[10, 15], picture[50, 15]));
        drawn.Frame();
        Assert.Equal(Blue, drawn.At(5, 5));
    }

    [Fact]
    public void What_fails_to_draw_leaves_everything_else_alone()
    {
        new SceneObject("broken").Add<Broken>();
        drawn.Show("red");
        drawn.Frame(2);
        Assert.Equal((Red, 1), (drawn.At(80, 80), drawn.World.Log.Errors));
    }

    sealed class Broken : Graphic
    {
        protected internal override void Draw(in Painter painter)
        {
            painter.Canvas.Save();
            painter.Canvas.ClipRect(new(-5, -5, 5, 5));
            throw new InvalidOperationException("oops");
        }
    }

    [Fact]
    public void A_curve_grows_along_its_points()
    {
        var curve = new SceneObject("curve").Add<Curve>();
        (curve.Points, curve.Tint, curve.Amount) = ([new(-40, 0), new(0, 0), new(0, 40)], Color.Parse("#ff0000"), .5f);
        drawn.Frame();
        Assert.Equal((Red, White), (drawn.At(20, 50), drawn.At(50, 20)));
        curve.Amount = 1;
        drawn.Frame();
        Assert.Equal(Red, drawn.At(50, 20));
        curve.Points[2] = new(40, 0);
        drawn.Frame();
        Assert.Equal((White, Red), (drawn.At(50, 20), drawn.At(80, 50)));
        (curve.EdgeWidth, curve.EdgeColor) = (5, Color.Parse("#0000ff"));
        drawn.Frame();
        Assert.Equal((White, Blue, Red, Blue), (drawn.At(50, 39), drawn.At(50, 44), drawn.At(50, 50), drawn.At(50, 56)));
    }
}
