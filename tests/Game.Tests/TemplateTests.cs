using Pemko.Engine.Resources;

namespace Pemko.Game.Tests;

public class TemplateTests
{
    [Fact]
    public void All_templates_are_sound()
    {
        using var stage = Stage.Start();
        foreach (var pack in Directory.GetDirectories(ContentFolder.Find("Packs")!)) stage.World.Resources.Add(pack);
        Assert.Empty(stage.World.Templates.Check());
    }
}
