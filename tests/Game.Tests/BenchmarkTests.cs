using Pemko.Benchmark;

namespace Pemko.Game.Tests;

/// <summary>A short run of the benchmark, so that it never rots. Its own goals are five times as strict: tests share their machine with others.</summary>
public class BenchmarkTests
{
    [Fact]
    public void A_busy_frame_stays_cheap()
    {
        Stays(40, () => SceneCosts.UpdateAndList(frames: 100, idle: 1000).Milliseconds);
        Stays(1000, () => SceneCosts.UpdateAndList(frames: 100, idle: 0).Bytes);
        Stays(100, () => SceneCosts.Template().Next);
    }

    [Fact]
    public void Living_characters_stay_cheap()
    {
        Stays(2.5, () => CharacterCosts.Frame(frames: 40).Pose);
        Stays(25, () => CharacterCosts.Frame(frames: 40).Draw);
        Stays(1500, CharacterCosts.Load);
    }

    [Fact]
    public void A_child_who_played_for_months_stays_cheap()
    {
        Stays(250, () => FamilyCosts.Measure().Next);
        Stays(25, () => FamilyCosts.Measure().Save);
    }

    /// <summary>What others slowed down gets another chance; what is slow itself fails every time.</summary>
    static void Stays(double most, Func<double> measure)
    {
        double least = measure();
        for (int chance = 0; chance < 2 && least > most; chance++) least = Math.Min(least, measure());
        Assert.InRange(least, double.MinValue, most);
    }
}
