using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Motion;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Resources;

public class Knob : Component
{
    public enum Look { Plain, Soft }

    public string Text { get; set; } = "";
    [ResourceName("Texture")] public string Sprite { get; set; } = "";
    public float Width { get; set; }
    public bool Loud { get; set; }
    public Look Press { get; set; }
    public Vector2 Shift { get; set; }
    public Color Tint { get; set; }
    public ValueCurve? Growth { get; set; }
    public SceneObject? Goal { get; set; }
    public Knob? Other { get; set; }
    public IReadOnlyList<SceneObject> Answers { get; set; } = [];
    public List<int> Numbers = [];
    public event Action? Clicked;
    public event Action<bool>? Turned;

    public void Click() => Clicked?.Invoke();
    public void Turn() => Turned?.Invoke(true);
}

public class KnobBoard : Component, IChecked
{
    public string Lacks { get; set; } = "";

    public IEnumerable<string> FindFaults() => Lacks == "" ? [] : [$"{Object.Name} lacks {Lacks}"];

    public string Told { get; private set; } = "";

    public void Next() => Told += "next ";
    public void Pick(int number, SceneObject which) => Told += $"{number}:{which.Name} ";
    public void Switch(bool on) => Told += on ? "on " : "off ";

    protected override void OnCreated() => Told += $"created with {Object.Children.Count} ";
}

public sealed class TemplateTests : IDisposable
{
    readonly List<string> lines = [];
    readonly string folder = Directory.CreateTempSubdirectory("templates").FullName;
    readonly World world;

    public TemplateTests()
    {
        world = new World(seed: 1, log: lines.Add);
        world.Provide(new ResourceLibrary(world.Log));
        world.Templates.Register(typeof(Knob).Assembly);
    }

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>Writes templates, each headed by its name in a line "== Name", and adds them to the game's files.</summary>
    void Write(string templates)
    {
        foreach (var part in templates.Split("== ", StringSplitOptions.RemoveEmptyEntries))
        {
            var file = Path.Combine(folder, "Prefabs", part[..part.IndexOf('\n')] + ".scene");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, part[(part.IndexOf('\n') + 1)..]);
        }
        world.Resources.Add(folder);
    }

    [Fact]
    public void Says_everything_a_screen_needs()
    {
        Write("""
            == Board
            # A comment.
            Board stretch tag=board
              + KnobBoard
              Left anchor=left-top pivot=0,1 at=4,-80 size=290x100 scale=-1,1 turn=90 depth=2.5   # another
                + Knob Text="Say \"you\"\n# now" Width=2.5 Loud
                    Press=Soft Shift=1,-2 Tint=#ff000080
                    Goal=@Right Other=@Right Answers=[@Right "@With blanks" @.] Numbers=[3 4]
                    Growth="0,0 0.5,3,linear"
                    Clicked=KnobBoard.Next
              Right hidden offsets=10,20,30,40 anchor=stretch
                + Knob Other=@../Left Clicked=KnobBoard.Pick(3,@.) Turned=KnobBoard.Switch
              "With blanks"
                + Knob Turned=@Board:KnobBoard.Next
            """.Replace("\"@With blanks\"", "@\"With blanks\""));

        var board = world.Templates.Create("Prefabs/Board", active: false);
        Assert.Empty(lines);
        Assert.Equal("", board.Need<KnobBoard>().Told);
        board.Active = true;
        var (left, right) = (board.Find("Left")!, board.Find("Right")!);
        var knob = left.Need<Knob>();

        Assert.Equal((board.Parent!.Size, "board"), (board.Size, board.Tag));
        Assert.Equal((new(0, 1), new(4, -80), new(290, 100), new(-1, 1), 90, 2.5f), (left.AnchorMin, left.AnchoredPosition, left.Size, left.Scale, left.Rotation, left.Depth));
        Assert.Equal((false, new Vector2(10, 20), new Vector2(-30, -40)), (right.Active, right.OffsetMin, right.OffsetMax));
        Assert.Equal(("Say \"you\"\n# now", 2.5f, true, Knob.Look.Soft, new(1, -2)), (knob.Text, knob.Width, knob.Loud, knob.Press, knob.Shift));
        Assert.Equal("#ff000080", knob.Tint.ToString());
        Assert.Equal((right, right.Get<Knob>()), (knob.Goal, knob.Other));
        Assert.Equal([right, board.Find("With blanks")!, left], knob.Answers);
        Assert.Equal([3, 4], knob.Numbers);
        Assert.Equal(1.5f, knob.Growth!.At(.25f));

        var copy = board.Copy();
        foreach (var one in new[] { board, copy })
        {
            var knobs = one.GetInChildren<Knob>(true).ToList();
            knobs.ForEach(k => { k.Click(); k.Turn(); });
            Assert.EndsWith("next 3:Right on next ", one.Need<KnobBoard>().Told);
        }
        Assert.StartsWith("created with 3 next", board.Need<KnobBoard>().Told);
    }

    [Fact]
    public void A_thing_stands_on_the_joint_of_its_picture()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Texture"));
        File.WriteAllText(Path.Combine(folder, "Texture", "chair.svg"), """<svg xmlns="http://www.w3.org/2000/svg" viewBox="-30 -75 120 100"/>""");
        Write("""
            == Room
            Room
              Chair at=5,6 pivot=joint
                + Picture Sprite=chair
            """);
        var chair = world.Templates.Create("Prefabs/Room").Need("Chair");
        Assert.Empty(lines);
        Assert.Equal((new(120, 100), new(.25f), new(5, 6)), (chair.Size, chair.Pivot, chair.CanvasPosition));
    }

    [Fact]
    public void Nests_templates_and_changes_them()
    {
        Write("""
            == Parts/Close
            Close size=60x60 hidden
              + Knob Text=close Goal=@Icon Clicked=^KnobBoard.Next
              Icon size=10x10
                + Knob Text=icon Other=@Close
            == Screen
            Screen
              + KnobBoard
              Icon
              btn_Close : Prefabs/Parts/Close at=5,6 shown
                + Knob Text=changed
                Icon
                  + Knob Loud
                  Added
              "Second one" : Prefabs/Parts/Close shown
            """);
        var screen = world.Templates.Create("Prefabs/Screen");
        var close = screen.Find("btn_Close")!;
        var icon = close.Find("Icon")!;

        Assert.Empty(lines);
        Assert.Equal((true, new(60), new(5, 6)), (close.Active, close.Size, close.AnchoredPosition));
        Assert.Equal(("changed", icon), (close.Need<Knob>().Text, close.Need<Knob>().Goal));
        Assert.Equal(("icon", true, close.Get<Knob>()), (icon.Need<Knob>().Text, icon.Need<Knob>().Loud, icon.Need<Knob>().Other));
        Assert.NotNull(icon.Find("Added"));
        Assert.Equal(("close", screen.Find("Second one/Icon")), (screen.Find("Second one")!.Need<Knob>().Text, screen.Find("Second one")!.Need<Knob>().Goal));
        close.Need<Knob>().Click();
        Assert.EndsWith("next ", screen.Need<KnobBoard>().Told);
        Assert.Empty(world.Templates.Check());
        Assert.Empty(lines);
    }

    [Fact]
    public void A_template_may_begin_as_one_that_begins_as_another()
    {
        Write("""
            == Popup
            Popup
              Shade
                + Knob Goal=@Popup Other=@Panel
              Panel
                + Knob Goal=@Shade
            == NamePopup
            NamePopup : Prefabs/Popup
              Panel
                + Knob Other=@Field
              Field
                + Knob Goal=@NamePopup Other=@Panel
            == AddChild
            AddChild : Prefabs/NamePopup
              Field
                + Knob Text=new
              Send
                + Knob Goal=@AddChild Other=@Field
            """);
        var top = world.Templates.Create("Prefabs/AddChild");
        Assert.Empty(lines);
        var (shade, panel, field, send) = (top.Need("Shade").Need<Knob>(), top.Need("Panel").Need<Knob>(), top.Need("Field").Need<Knob>(), top.Need("Send").Need<Knob>());
        Assert.Equal([top, shade.Object, top, top], [shade.Goal, panel.Goal, field.Goal, send.Goal]);
        Assert.Equal([panel, field, panel, field], [shade.Other, panel.Other, field.Other, send.Other]);
    }

    [Theory]
    [InlineData("+ Knop", "there is no component \"Knop\"; did you mean Knob?")]
    [InlineData("+ Knob Texts=a", "Knob has no \"Texts\" to set; did you mean Text?")]
    [InlineData("+ Knob Width=wide", "wide is no number that fits here")]
    [InlineData("+ Knob Loud=1", "1 is neither yes nor no")]
    [InlineData("+ Knob Press=Hard", "Hard is none of Plain, Soft")]
    [InlineData("+ Knob Tint=red", "\"red\" is no colour; write #RRGGBB or #RRGGBBAA")]
    [InlineData("+ Knob Growth=0,1,fast", "\"0,1,fast\" is no key of a curve; write seconds,value or seconds,value,ease")]
    [InlineData("+ Knob Text=\"open", "a quote is not closed")]
    [InlineData("+ Knob Goal=@Nobody", "there is no object \"Nobody\"")]
    [InlineData("+ Knob Goal=@Deep/Low", "there is no object \"Deep/Low\"; write @Last/Deep/Low")]
    [InlineData("+ Knob Goal=@Twin", "there are several \"Twin\"; write the path from the top, such as @Panel/Twin")]
    [InlineData("+ Knob Other=@Twin2", "\"Twin2\" has no Knob")]
    [InlineData("+ Knob Sprite=ui/nothing", "\"Texture/ui/nothing\" is missing")]
    [InlineData("+ Knob Clicked=Knob.Clik", "Knob has no public method \"Clik\"; did you mean Click?")]
    [InlineData("+ Knob Clicked=KnobBoard.Next", "there is no KnobBoard in this template; write ^KnobBoard for one above it")]
    [InlineData("Child pivot=joint", "pivot=joint wants a Picture on the same object")]
    [InlineData("Child : Prefabs/Nothing", "there is no template \"Prefabs/Nothing\"")]
    [InlineData("Child : Prefabs/Faulty", "Prefabs/Faulty would lie within itself")]
    [InlineData("Child sise=3x4", "an object has no \"sise\"; there are at size anchor pivot scale turn offsets tag depth hidden shown stretch")]
    [InlineData(" Child", "indent by two spaces a level")]
    public void Names_file_line_and_cause_of_every_fault_and_keeps_the_rest(string line, string cause)
    {
        Write($"== Faulty\nTop size=5x5\n  {line}\n  Twin\n  Twin\n  Twin2\n  Last wrong\n    Deep\n      Low\n");
        var top = world.Templates.Create("Prefabs/Faulty");

        Assert.Equal([$"error: Prefabs/Faulty.scene:2: {cause}", "error: Prefabs/Faulty.scene:6: wrong means nothing here; there are hidden, shown and stretch"], lines.Order());
        Assert.Equal([.. lines.Order()], world.Templates.Check().Select(f => "error: " + f).Order());
        Assert.NotNull(top.Find("Last"));
        Assert.Equal(new(5), top.Size);
    }

    [Fact]
    public void Refuses_a_line_that_would_double_what_lies_deeper()
    {
        Write("== Row\nRow\n  Tile\n    Icon\n== Mine\nMine : Prefabs/Row\n  Icon");
        Assert.Equal(["Prefabs/Mine.scene:2: \"Icon\" lies deeper; write it below Tile"], world.Templates.Check().Select(f => f.ToString()));
    }

    [Fact]
    public void Components_tell_what_else_is_wrong_when_all_are_checked()
    {
        Write("== Part\nPart\n  + KnobBoard Lacks=air\n== Whole\nWhole\n  \"A part\" : Prefabs/Part");
        Assert.Equal(["Prefabs/Part.scene:2: Part lacks air", "Prefabs/Part.scene:2: A part lacks air"], world.Templates.Check().Select(f => f.ToString()));
        Assert.Empty(world.Root.Children);
    }

    [Fact]
    public void A_missing_template_is_an_empty_object_and_a_line()
    {
        Assert.Equal("Gone", world.Templates.Create("Prefabs/Gone").Name);
        world.Templates.Create("../../Gone");
        Assert.Null(world.Templates.TryCreate("Prefabs/Gone"));
        Assert.Equal(["error: Prefabs/Gone.scene:1: there is no such template", "error: ../../Gone.scene:1: there is no such template"], lines);
        Write("== Gone\nBack");
        Assert.Equal("Back", world.Templates.TryCreate("Prefabs/Gone")!.Name);
    }
}
