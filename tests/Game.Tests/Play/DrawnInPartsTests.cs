using Pemko.Game.Tests.Modes;
using Xunit.Abstractions;

namespace Pemko.Game.Tests.Play;

/// <summary>What a window without a graphics card shows, where only what looks different is drawn, is what a whole picture shows.</summary>
public class DrawnInPartsTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    [InlineData(14)]
    [InlineData(16)]
    [InlineData(25)]
    [InlineData(34)]
    [InlineData(38)]
    [InlineData(46)]
    [InlineData(50)]
    public void A_board_under_wild_hands(int mode)
    {
        using var child = new ActivityPlayer(mode, new() { Seed = mode, Size = new(640, 400) });
        using var watcher = new PartsWatcher(child.Stage.World);
        child.BeWild(mode, 150);
        output.WriteLine($"{watcher.Drawn:0.00} of the window drawn");
        Assert.Equal("", watcher.Wrong);
    }

    /// <summary>Home, the book, rewards, popups. A long run: <c>PEMKO_ACTIVITIES=40</c> in the environment.</summary>
    [Fact]
    public void Everything_between_the_boards()
    {
        using var child = new WildChild("next escape close slider", 2);
        child.World.View.PixelSize = new(480, 300);
        using var watcher = new PartsWatcher(child.World, every: 13);
        child.Play(int.TryParse(Environment.GetEnvironmentVariable("PEMKO_ACTIVITIES"), out int asked) ? asked : 4);
        output.WriteLine($"{watcher.Drawn:0.00} of the window drawn");
        Assert.Equal("", watcher.Wrong);
    }
}
