using System.Numerics;
using System.Reflection;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Tests.Drawing;

/// <summary>A window without a graphics card draws only what looks different. It must never show anything else than a whole picture would.</summary>
public sealed class DrawnInPartsTests : IDisposable
{
    const int Size = 100;

    /// <summary>Where the border of a part cuts a smoothed edge, a few colours may differ by more than this.</summary>
    const int Smoothing = 20, Few = 12;

    readonly DrawnWorld drawn = new(Size);
    readonly SKSurface window = SKSurface.Create(new SKImageInfo(Size, Size));
    readonly Renderer renderer;

    public DrawnInPartsTests()
    {
        renderer = new(drawn.World) { Bars = Color.White };
        drawn.AddSvg("red", """<rect width="100" height="100" fill="#ff0000"/>""");
        drawn.AddSvg("blue", """<rect width="100" height="100" fill="#0000ff"/>""");
        drawn.AddSvg("disc", """<circle cx="50" cy="50" r="50" fill="#00aa00"/>""");
        drawn.AddSvg("ui/frame", """<rect width="30" height="30" rx="8" fill="#ffffff"/>""", 30, 30);
        drawn.Files["ui/borders.json"] = """{"frame": [8, 8, 8, 8]}"""u8.ToArray();
    }

    public void Dispose()
    {
        window.Dispose();
        drawn.Dispose();
    }

    Picture Add(string name, float x, float y, float size = 20, SceneObject? parent = null)
    {
        var o = new SceneObject(name, parent) { SizeDelta = new(size), AnchoredPosition = new(x, y) };
        var picture = o.Add<Picture>();
        picture.Sprite = name;
        return picture;
    }

    /// <returns>How much of the window was drawn.</returns>
    int Frame()
    {
        int pixels = 0;
        drawn.World.Step(draw: () => pixels = renderer.DrawChanges(window.Canvas).Sum(part => part.Width * part.Height));
        return pixels;
    }

    void ShowsWhatAWholePictureShows(string after)
    {
        using var right = SKSurface.Create(new SKImageInfo(Size, Size));
        drawn.World.Step(draw: () =>
        {
            renderer.DrawChanges(window.Canvas);
            new Renderer(drawn.World) { Bars = Color.White }.Draw(right.Canvas);
        });
        using var ours = window.PeekPixels();
        using var theirs = right.PeekPixels();
        int Difference(int i) => Math.Abs(ours.GetPixelSpan()[i] - theirs.GetPixelSpan()[i]);
        var stale = Enumerable.Range(0, Size * Size * 4).Where(i => Difference(i) > Smoothing).ToArray();
        Assert.True(stale.Length <= Few, $"{stale.Length} colours differ after: {after}, {string.Join(", ", stale.Select(i => $"{i / 4 % Size},{i / 4 / Size}: {Difference(i)}"))}");
    }

    [Fact]
    public void Whatever_happens_nothing_stale_stays()
    {
        var ground = drawn.Show("blue").Object;
        var (a, b) = (Add("red", -20, 10, 40), Add("disc", -5, 0, 40));
        var masked = new SceneObject("masked") { SizeDelta = new(30), AnchoredPosition = new(25, 25) };
        var mask = masked.Add<Mask>();
        var inside = Add("red", 0, 0, 60, masked);
        var group = b.Object.Add<Group>();
        var label = new SceneObject("label") { SizeDelta = new(60, 20), AnchoredPosition = new(0, -35) }.Add<Label>();
        var painting = new PixelTexture(4, 4);
        Shape? shape = null;
        var cut = Add("disc", 30, -10, 30);
        Add("red", 0, 0, 60, cut.Object);
        var later = new (string, Action)[]
        {
            ("moving", () => a.Object.AnchoredPosition += new Vector2(7.5f, 3)),
            ("turning", () => a.Object.Rotation = 30),
            ("another order", () => a.Object.SiblingIndex = 9),
            ("hiding", () => b.Object.Active = false),
            ("showing", () => b.Object.Active = true),
            ("fading a group", () => group.Opacity = .5f),
            ("fading it as one", () => group.FadesAsOne = true),
            ("fading that on", () => group.Opacity = .7f),
            ("something in it that keeps moving", () =>
            {
                var restless = Add("red", 0, -12, 10, b.Object).Object;
                for (int i = 0; i < 45; i++)        // meanwhile the ground is kept
                {
                    Frame();
                    restless.AnchoredPosition = new(i % 2 * -3, -12);
                }
            }),
            ("a tint", () => a.Tint = Color.Parse("#80ff80")),
            ("a rounder mask", () => mask.Corner = 12),
            ("a mask that moves", () => masked.AnchoredPosition -= new Vector2(0, 10)),
            ("a picture that cuts out what lies below it", () => cut.ClipsChildren = true),
            ("another shape of it", () => cut.Sprite = "blue"),
            ("leaving the mask", () => inside.IsClipped = false),
            ("a text", () => label.Text = "Pemko"),
            ("a longer text", () => label.Text = "Pemko and Zuli"),
            ("another picture", () => a.Sprite = "disc"),
            ("written pixels", () => a.Pixels = painting),
            ("other pixels", () => { painting.Pixels.Fill(new(0, 200, 0)); painting.Changed(); }),
            ("an outline", () => b.OutlineWidth = 4),
            ("an endless place", () => b.Object.Scale = new(float.PositiveInfinity, 0)),
            ("its return", () => b.Object.Scale = Vector2.One),
            ("a canvas above all", () => masked.Add<SubCanvas>().Order = 3),
            ("a mirrored picture with borders", () => Add("ui/frame", 10.4f, 20.4f, 50).Object.Scale = new(-1, 1)),
            ("something on a part of it", () => a.Object.AnchoredPosition = new(20, 40)),
            ("its next step", () => a.Object.AnchoredPosition = new(22, 40)),
            ("a shape over everything", () => { shape = new SceneObject("cover").Add<Shape>(); shape.Object.Stretch(); shape.Tint = Color.Parse("#405060"); }),
            ("something that moves below it", () => a.Object.AnchoredPosition = default),
            ("its end", () => shape!.Object.Destroy()),
            ("a mask with half a pixel free around it", () => { masked.AnchoredPosition = default; masked.SizeDelta = new(Size - 1); mask.Corner = 0; Add("red", 0, 0, 2 * Size, masked); }),
            ("a smaller view", () => drawn.World.View.CanvasSize = new(150)),
            ("a picture of a part", () => renderer.Capture(a.Object)),
            ("the end of the ground", () => ground.Destroy()),
        };
        ShowsWhatAWholePictureShows("nothing");
        foreach (var (what, happens) in later)
        {
            happens();
            ShowsWhatAWholePictureShows(what);
            for (int i = 0; i < 25; i++) Frame();       // until all has come to rest, and the ground is kept
            ShowsWhatAWholePictureShows($"{what}, and a rest");
            Assert.Equal(0, Frame());
        }
    }

    [Fact]
    public void Only_what_changes_is_drawn_and_what_says_nothing_always()
    {
        drawn.Show("blue");
        var small = Add("red", 0, 0, 10);
        for (int i = 0; i < 20; i++) Frame();
        Assert.Equal(0, Frame());
        small.Object.AnchoredPosition += new Vector2(2, 0);
        Assert.InRange(Frame(), 100, 400);
        var newcomer = new SceneObject("newcomer").Add<Newcomer>();
        for (int i = 0; i < 20; i++) Frame();
        Assert.Equal(Size * Size, Frame());
        Assert.Equal(21, newcomer.Times);
    }

    sealed class Newcomer : Graphic
    {
        public int Times { get; private set; }

        protected internal override void Draw(in Painter painter) => Times++;
    }

    [Fact]
    public void A_canvas_that_lost_its_picture_gets_a_whole_one()
    {
        drawn.Show("blue");
        for (int i = 0; i < 20; i++) Frame();
        window.Canvas.Clear(SKColors.White);
        Assert.Equal([SKRectI.Create(Size, Size)], renderer.DrawChanges(window.Canvas, isKept: false));
        using var pixels = window.PeekPixels();
        Assert.Equal(SKColors.Blue, pixels.GetPixelColor(50, 50));
    }

    /// <summary>What stands still isn't drawn, but its texture is still in use.</summary>
    [Fact]
    public void What_rests_keeps_its_texture()
    {
        drawn.Pictures.Budget = 3 * 100 * 100 * 4;
        Add("red", -30, 0);
        var moving = Add("disc", 30, 0);
        for (int i = 0; i < 60; i++)
        {
            drawn.AddSvg($"new {i}", """<rect width="100" height="100" fill="#ff0000"/>""");
            moving.Sprite = $"new {i}";
            Frame();
        }
        Assert.NotEmpty(drawn.Pictures.Find("red")!.Renditions);
    }

    /// <summary>A new property that nobody describes would leave a stale picture.</summary>
    [Fact]
    public void Graphics_describe_all_that_can_be_set()
    {
        var picture = Add("red", 0, 0);
        (picture.OutlineWidth, picture.Fill, picture.FillAmount) = (1, Fill.Radial, .5f);
        var label = new SceneObject("label") { SizeDelta = new(60, 20) }.Add<Label>();
        (label.Text, label.BestFit) = ("Pemko", true);
        var curve = new SceneObject("curve").Add<Curve>();
        curve.Points = [new(0, 0), new(10, 20), new(30, 0)];
        var cells = new SceneObject("cells") { SizeDelta = new(20) }.Add<CellSheet>();
        cells.Cells = new Cell?[,] { { new() { Text = "1" }, null } };
        Frame();
        foreach (var graphic in new Graphic[] { picture, label, curve, cells, new SceneObject("shape").Add<Shape>() })
            foreach (var property in graphic.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            {
                if (property.SetMethod is not { IsPublic: true } || Another(property, graphic) is not { } other || unseen.Contains(property.Name)) continue;
                var (before, value) = (Look(graphic), property.GetValue(graphic));
                property.SetValue(graphic, other);
                Assert.True(before != Look(graphic), $"{graphic.GetType().Name}.Describe doesn't tell {property.Name}");
                property.SetValue(graphic, value);
            }
    }

    /// <summary>What isn't seen, or is told by the renderer for all graphics and masks.</summary>
    static readonly string[] unseen = [nameof(Picture.PivotsOnJoint), nameof(Picture.ClipsChildren)];

    static (ulong, SKRect) Look(Graphic graphic)
    {
        var look = new Appearance();
        graphic.Describe(ref look);
        return (look.Sum, look.Area);
    }

    static object? Another(PropertyInfo property, Graphic graphic) => property.GetValue(graphic) switch
    {
        _ when property.PropertyType == typeof(string) => "blue",
        bool yes => !yes,
        float number => number + 1.5f,
        Color color => color with { R = 1 - color.R },
        Enum one => Enum.GetValues(one.GetType()).Cast<object>().First(other => !other.Equals(one)),
        _ => null,
    };
}
