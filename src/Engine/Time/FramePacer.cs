namespace Pemko.Engine.Time;

/// <summary>
/// Says how many steps of the game's clock the machine's time is worth: sixty a second, however fast or slow the display. A display of nearly
/// sixty pictures a second gets exactly one step each, since a child sees a doubled step but no thousandth of speed.
/// </summary>
public sealed class FramePacer(double now)
{
    const double Step = GameClock.StepSeconds, Early = 0.0015, Nearly = 0.0003;
    const int MostSteps = 4;

    /// <summary>Nothing takes this long but the sleep of the machine, in which its sounds slept, too.</summary>
    const double LongestHalt = 5;

    double last = now, stepped = now, owed;

    /// <summary>Real seconds that each of the steps stands for.</summary>
    public double RealSeconds { get; private set; }

    public int StepsAt(double now)
    {
        double passed = now - last;
        if (passed > LongestHalt)
        {
            Skip(now);
            return 0;
        }
        owed += passed;
        last = now;
        int steps = (int)((owed + Early) / Step);
        if (steps == 0) return 0;
        owed -= steps * Step;
        if (Math.Abs(passed - Step) < Nearly) owed /= 2;
        if (steps > MostSteps) (steps, owed) = (MostSteps, 0);
        RealSeconds = (now - stepped) / steps;
        stepped = now;
        return steps;
    }

    /// <summary>Seconds until the next step is due.</summary>
    public double WaitAt(double now) => Math.Max(0, Step - owed - (now - last));

    /// <summary>Forgets the time in which the game stood still.</summary>
    public void Skip(double now) => (last, stepped, owed) = (now, now, 0);
}
