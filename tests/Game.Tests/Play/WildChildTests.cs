using Xunit.Abstractions;

namespace Pemko.Game.Tests.Play;

public class WildChildTests(ITestOutputHelper output)
{
    /// <summary>However wildly a child presses, it is never stuck, lost, or asked whether to quit. A long run: <c>PEMKO_ACTIVITIES=300</c> in the environment.</summary>
    [Theory]
    [InlineData("next", 0)]
    [InlineData("next escape", .12)]
    [InlineData("next close slider", 0)]
    [InlineData("keys", 0)]
    [InlineData("next next next close escape slider keys", .12)]
    public void Play_goes_on_whatever_a_wild_child_presses(string hands, double slow)
    {
        int activities = int.TryParse(Environment.GetEnvironmentVariable("PEMKO_ACTIVITIES"), out int asked) ? asked : 15;
        for (int seed = 1; seed <= 2; seed++)
        {
            using var child = new WildChild(hands, seed, slow);
            child.Play(activities);
            output.WriteLine($"{child.Activities} activities, objects at home: {string.Join(' ', child.Objects)}, {GC.GetTotalMemory(true) / 1e6:0.0} MB of .NET, {Environment.WorkingSet / 1e6:0} in all");
            Assert.Equal("", string.Join("\n", child.Wrongs.Select(w => $"{w.Key} (first at {w.Value:0.0} s)")));
            Assert.True(child.Activities >= activities);
            Assert.InRange(child.Objects.Max(), 0, child.Objects[0] + 10);      // nothing stays behind
        }
    }
}
