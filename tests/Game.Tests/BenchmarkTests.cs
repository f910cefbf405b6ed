using Pemko.Benchmark;

namespace Pemko.Game.Tests;

/// <summary>A short run of the benchmark, so that it never rots. Its own goals are stricter; tests share their machine with others.</summary>
public class BenchmarkTests
{
    [Fact]
    public void A_busy_frame_stays_cheap()
    {
        var busy = SceneCosts.UpdateAndList(frames: 200, idle: 1000);
        Assert.InRange(busy.Milliseconds, 0, 8);
        Assert.InRange(busy.Bytes, 0, 1000);
        Assert.InRange(SceneCosts.Template().Next, 0, 20);
    }

    [Fact]
    public void Living_characters_stay_cheap()
    {
        var (pose, draw) = CharacterCosts.Frame(frames: 100);
        Assert.InRange(pose, 0, .5);
        Assert.InRange(draw, 0, 5);
        Assert.InRange(CharacterCosts.Load(), 0, 300);
    }
}
