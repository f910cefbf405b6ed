using System.Numerics;
using Pemko.Engine.Input;
using Pemko.Game.Packs;
using Pemko.Game.Shell;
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

    /// <summary>It scrolls, and friends are carried and thrown.</summary>
    [Fact]
    public void The_garden_under_a_wild_hand()
    {
        using var stage = Stage.Start(new() { Size = new(640, 400) });
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = AssetBundleManager.assetNamePemkoGardenBundle });
        stage.Until(() => StackManager.IsBuilt("Screen-5"), 10);
        stage.Wait(2);
        StackManager.Instance.SpawnUIScreen("Screen-5");
        using var watcher = new PartsWatcher(stage.World);
        stage.Wait(3);
        var chance = new Random(3);
        Vector2 Anywhere() => new(chance.Next(-500, 500), chance.Next(-280, 280));
        for (int i = 0; i < 20; i++)
        {
            stage.Press(Anywhere());
            stage.Move(Anywhere(), chance.NextDouble() / 2);
            stage.Release();
            stage.Wait(chance.NextDouble());
        }
        output.WriteLine($"{watcher.Drawn:0.00} of the window drawn");
        Assert.Equal("", watcher.Wrong);
    }

    /// <summary>The mark that blinks is all that moves.</summary>
    [Fact]
    public void A_name_that_is_written()
    {
        using var stage = Stage.Start(new() { Size = new(640, 400) });
        stage.Wait(4);
        StackManager.Instance.SpawnUIScreen("AddUserDetails");
        stage.Wait(1.5);
        using var watcher = new PartsWatcher(stage.World);
        foreach (var key in new[] { Key.A, Key.Left, Key.Backspace, Key.End })
        {
            stage.Type("Mia Lea");
            stage.PressKey(key);
            stage.Wait(1);
        }
        output.WriteLine($"{watcher.Drawn:0.00} of the window drawn");
        Assert.Equal("", watcher.Wrong);
        Assert.InRange(watcher.Drawn, 0, .6);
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
