namespace Pemko.Engine.Time;

/// <summary>
/// The one game clock. It moves in steps of a sixtieth of a second, times <see cref="Scale"/>; a long hitch is cut to a few steps, never replayed.
/// Only the input gate and what is expressly on real time reads <see cref="RealNow"/>.
/// </summary>
public sealed class GameClock(TimeProvider wall)
{
    public const double StepSeconds = 1 / 60.0;

    /// <summary>Sums of steps and sums of waits differ in the last digits; what is due within this time is due now.</summary>
    internal const double Tolerance = 1e-6;

    /// <summary>What creeps is drawn anew in only one of this many frames.</summary>
    internal const int FramesInPair = 2;

    public double Now { get; private set; }
    public double RealNow { get; private set; }
    public float Delta { get; private set; }
    public long Frame { get; private set; }

    /// <summary>Counts two frames as one. What creeps by less than a pixel is shown anew only once in each: nobody sees that, and drawing it is most of a quiet screen's work.</summary>
    public long FramePair => Frame / FramesInPair;

    /// <summary>0 stops the game's time; real time goes on.</summary>
    public float Scale
    {
        get;
        set => field = value >= 0 && float.IsFinite(value) ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "time can only stand or go on");
    } = 1;

    /// <summary>The date and time on the family's wall.</summary>
    public DateTimeOffset Wall => wall.GetLocalNow();

    internal void Advance(double realSeconds)
    {
        Frame++;
        RealNow += realSeconds;
        Delta = (float)(StepSeconds * Scale);
        Now += StepSeconds * Scale;
    }
}
