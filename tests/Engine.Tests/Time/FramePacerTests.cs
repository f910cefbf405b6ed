using Pemko.Engine.Time;

namespace Pemko.Engine.Tests.Time;

public class FramePacerTests
{
    /// <summary>Plays ten seconds on a display and returns the steps that each of its pictures got.</summary>
    static List<int> Play(double picturesPerSecond, double jitter = 0)
    {
        var pacer = new FramePacer(0);
        var steps = new List<int>();
        for (int i = 1; i <= picturesPerSecond * 10; i++) steps.Add(pacer.StepsAt((i + (i % 2 * jitter)) / picturesPerSecond));
        return steps;
    }

    [Theory, InlineData(30), InlineData(50), InlineData(75), InlineData(144), InlineData(240), InlineData(1000)]
    public void The_game_runs_at_its_own_speed_on_every_display(double picturesPerSecond) =>
        Assert.InRange(Play(picturesPerSecond).Sum(), 596, 601);

    [Theory, InlineData(59.94, 0), InlineData(60, 0.01), InlineData(60.3, 0)]
    public void A_display_of_about_sixty_pictures_gets_one_step_for_each(double picturesPerSecond, double jitter) =>
        Assert.All(Play(picturesPerSecond, jitter), steps => Assert.Equal(1, steps));

    [Fact]
    public void A_long_hitch_is_cut_but_real_time_is_told_in_full()
    {
        var pacer = new FramePacer(0);
        Assert.Equal(4, pacer.StepsAt(5));
        Assert.Equal(5, pacer.RealSeconds * 4, 1e-9);
        Assert.Equal(0, pacer.StepsAt(5.001));
        Assert.Equal(1, pacer.StepsAt(5.017));
    }

    [Fact]
    public void Waiting_leads_to_the_next_step_and_not_past_it()
    {
        var pacer = new FramePacer(0);
        double now = 0;
        for (int step = 0; step < 600; step++)
        {
            Assert.Equal(0, pacer.StepsAt(now + 0.004));
            now += 0.004 + pacer.WaitAt(now + 0.004);
            Assert.Equal(1, pacer.StepsAt(now));
        }
        Assert.Equal(10, now, 0.05);
    }
}
