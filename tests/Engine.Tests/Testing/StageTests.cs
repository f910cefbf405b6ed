using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;

namespace Pemko.Engine.Tests.Testing;

/// <summary>A thing to touch that says what happened to it.</summary>
public class Toy : Graphic, IDrag, IDrop
{
    static int dropped;
    readonly List<string> friends = ["Ann", "Ben"];
    float angle = .3f;

    public int Clicks { get; set; }
    public Toy? Other { get; set; }

    public int Record
    {
        get => World.Preferences.GetInt("record");
        set => World.Preferences.SetInt("record", value);
    }

    protected override void OnCreated()
    {
        dropped = 0;
        if (Object.Get<Button>() is { } button) button.Clicked += () => CallAfter(.5f, Count);
    }

    void Count() => Clicks++;
    string Greet(string name, int times = 1) => string.Concat(Enumerable.Repeat($"Hello {name}!", times));

    public void OnBeginDrag(PointerData pointer) { }
    public void OnDrag(PointerData pointer) => angle += 0;
    public void OnEndDrag(PointerData pointer) { }
    public void OnDrop(PointerData pointer) => dropped++;

    protected internal override void Draw(in Painter painter) => painter.Canvas.Clear(SkiaSharp.SKColors.Red);
}

public class StageTests
{
    readonly List<string> printed = [], logged = [];

    static void Open(World world)
    {
        world.Templates.Register(typeof(Toy).Assembly);
        foreach (var (name, x) in new[] { ("Left toy", -200), ("Right", 200), ("Twin", 0), ("Twin", 0) })
        {
            var o = new SceneObject(name, new SceneObject("Box")) { AnchoredPosition = new(x, 0), SizeDelta = new(100) };
            o.Add<Button>();
            o.Add<Toy>();
        }
        world.Root.Children[0].Children[0].Get<Toy>()!.Other = world.Root.Children[1].Children[0].Get<Toy>();
        new SceneObject("Secret", active: false);
    }

    bool Play(string script)
    {
        using var stage = new StageScript(Open, printed.Add, logged.Add);
        return stage.Run("test", new StringReader(script));
    }

    [Fact]
    public void Plays_a_script()
    {
        var picture = Path.Combine(Path.GetTempPath(), $"stage-{Environment.ProcessId}.png");
        Assert.True(Play($"""
            # Colours keep their sign.
            start seed=7 size=640x400 language=AR keyboard=on online=no
            tap Left toy       # a comment
            expect Toy.Clicks == 0
            until Toy.Clicks > 0 max 0.6
            drag Left toy -> Right 0.1
            expect Toy.dropped == 1
            press Left toy
            move 200,0 0.1
            release
            expect Toy.dropped == 2
            set Toy.Other.angle = 2.5
            expect Toy.Other.angle == 2.5
            call Toy.Count()
            print Toy.Clicks
            print Toy.friends[1]
            print Toy.friends
            print Toy.Greet("you, there", 2)
            print Toy.Other.Object.AnchoredPosition
            print Toy.Object.Find("Nobody")
            expect Toy.angle == 0.3
            expect Toy.Tint == #ffffffff
            expect Toy.Object.Name != "Right"
            print Box/Right:Toy.Clicks
            print "Left toy":SceneObject.AnchoredPosition
            press Left toy finger=1
            drag Right -> Left toy finger=2
            expect Toy.dropped == 3
            release finger=1
            tree Toy.Other 1
            shot {picture}
            """), string.Join("\n", logged));
        Assert.Equal(["2", "Ben", "[Ann Ben]", "Hello you, there!Hello you, there!", "200,0", "none", "0", "-200,0", "Right active at=200,0 size=100x100 + Button Toy"], printed);
        using var shot = SkiaSharp.SKBitmap.Decode(picture);
        Assert.Equal((640, 400, SkiaSharp.SKColors.Red), (shot.Width, shot.Height, shot.GetPixel(5, 5)));
        File.Delete(picture);
    }

    [Fact]
    public void Keeps_files_between_starts_where_it_is_told_to()
    {
        var folder = Directory.CreateTempSubdirectory("stage").FullName;
        Assert.True(Play($"""
            start data="{folder}"
            set Toy.Record = 5
            start data="{folder}"
            print Toy.Record
            start
            print Toy.Record
            print Toy.Greet("\n")
            """), string.Join("\n", logged));
        Assert.Equal(["5", "0", "Hello \\n!"], printed);
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("expect Toy.Clicks == 3", "does not hold: 0 == 3")]
    [InlineData("until Toy.Clicks > 1 max 2", "Toy.Clicks > 1 did not come true within 2 s: at the end 0 > 1")]
    [InlineData("tap Twin", "several objects on screen are called \"Twin\": Box/Twin, Box/Twin")]
    [InlineData("tap Secret", "\"Secret\" is hidden")]
    [InlineData("print Toi.Clicks", "there is no type Toi; did you mean Toy?")]
    [InlineData("print Toy.Click", "Toy has no Click; did you mean Clicks?")]
    [InlineData("print Toy.Greet()", "Greet takes (String name, Int32 times)")]
    [InlineData("set Toy.Clicks = many", "many is no Int32")]
    [InlineData("print Toy.friends[2]", "there is no item 2, only 2")]
    [InlineData("print Right:Label.Text", "Box/Right has no Label, only Button, Toy")]
    [InlineData("key Enter", "nobody can press Enter: this family has no keyboard; begin with keyboard=on")]
    [InlineData("jump", "there is no command \"jump\"; there are start wait until tap press release move drag key type print set call expect tree sounds shot")]
    public void Names_the_line_and_the_cause(string line, string cause)
    {
        Assert.False(Play($"\n{line}\nprint 1"));
        Assert.Equal($"test:2: {line}\n  {cause}", logged[^1]);
        Assert.Empty(printed);
    }

    [Theory]
    [InlineData("canvas", "meets nothing, since Box has a SubCanvas without a TouchReceiver")]
    [InlineData("group", "meets nothing, since the Group of Box takes no touches")]
    [InlineData("cover", "meets Cover, which lies above it")]
    public void Tells_what_a_touch_met_instead(string obstacle, string hint)
    {
        using var stage = new StagePlayer(Open);
        var box = stage.Find("Left toy").Parent!;
        if (obstacle == "canvas") box.Add<SubCanvas>();
        if (obstacle == "group") box.Add<Group>().TakesTouches = false;
        if (obstacle == "cover") new SceneObject("Cover") { SizeDelta = new(1000) }.Add<TouchArea>();
        stage.Tap("Left toy");
        Assert.EndsWith(hint, stage.Lines[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void An_error_that_nobody_allowed_ends_a_strict_play()
    {
        using var stage = new StagePlayer(Open) { StopsAtErrors = true };
        stage.Allow("a known");
        stage.World.Log.Error("a known fault");
        stage.Step();
        stage.World.Log.Error("a new fault");
        Assert.Contains("a new fault", Assert.Throws<StageException>(stage.Step).Message);
    }
}
