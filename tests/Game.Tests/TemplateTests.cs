namespace Pemko.Game.Tests;

public class TemplateTests
{
    [Fact]
    public void All_templates_are_sound()
    {
        using var stage = Stage.Start();
        Assert.Equal("", string.Join("\n", stage.World.Templates.Check()));
    }
}
