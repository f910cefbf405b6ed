/*
 * Turns a mockup into a scene template with TemplateDraft and checks that the engine accepts and
 * builds it. The JSON is read as a MockupFile, written as Prefabs/Draft.scene into a temporary
 * folder, and that folder is added to the resources, from where Templates checks and creates it.
 * The assertions then look at names, nesting and positions of what was built.
 */
using Pemko.Engine.Resources.Data;
using Pemko.Engine.Text;
using Pemko.Game.Tests.Shell;
using Pemko.Workshop.Mockups;

namespace Pemko.Game.Tests;

public sealed class DraftTests : EmptyWorld
{
    [Fact]
    public void The_draft_of_a_composed_picture_is_a_sound_template()
    {
        var mockup = DataFile.Read("", """
            {"items": [
              {"t": "box", "x": 0, "y": 0, "w": 1136, "h": 640, "fill": "#80eaf3f7"},
              {"t": "text", "text": "A \"word\"", "size": 30, "x": 100, "y": 100, "align": "left", "fill": "#2f4858", "pin": "left"},
              {"t": "nine", "f": "ui/panel.svg", "x": 90, "y": 508, "w": 200, "h": 100, "b": [9, 9, 9, 9], "mask": [90, 508, 956, 132], "name": "Card/Back"},
              {"t": "nine", "f": "ui/tab-on.svg", "x": 468, "y": 14, "w": 200, "h": 56, "b": [9, 9, 9, 9], "name": "Btn_Home"},
              {"t": "text", "text": "Home", "x": 540, "y": 49, "size": 22, "fill": "#2f4858", "align": "left"},
              {"t": "rig", "dir": "characters/pemko", "x": 568, "y": 600, "s": 0.6, "flip": 1, "motion": ["Idle", 0.3]},
              {"t": "path", "d": "M0 0L9 9", "x": 5, "y": 5, "stroke": "#ffffff", "sw": 3}]}
            """).As<MockupFile>();
        var folder = Directory.CreateTempSubdirectory("draft").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "Prefabs"));
        File.WriteAllText(Path.Combine(folder, "Prefabs/Draft.scene"), new TemplateDraft("").Write("Draft", mockup));
        world.Templates.Register(typeof(GameStart).Assembly);
        world.Resources.Add(folder);
        // Other templates are checked along with it, so faults are narrowed down to the draft's
        // own file.
        Assert.DoesNotContain(world.Templates.Check(), fault => fault.File.Contains("Draft", StringComparison.Ordinal));
        var draft = world.Templates.Create("Prefabs/Draft");
        // The mockup counts from the upper left with y down, the canvas from its middle with y up.
        // The card's middle is (90 + 100, 508 + 50) = (190, 558), and from (568, 320) that gives
        // (-378, -238).
        Assert.Equal(new(-378, -238), draft.Need("View/Card").CanvasPosition);
        // The text lies within the area of the tab before it and so becomes its child.
        Assert.Equal("Home", draft.Need("Btn_Home/Text").Need<Label>().Text);
        Assert.Equal(new(0, -280), draft.Need("Pemko").CanvasPosition);
        Directory.Delete(folder, true);
    }
}
