namespace Pemko.Game.Shell.Behaviours;

/// <summary>Shows how many frames a second the game really makes.</summary>
public sealed class MobileUtilsScript : Component
{
    long frames;
    double since;

    /// <summary>Seconds between two readings.</summary>
    public float frequency { get; set; } = .5f;

    public Label? fpxtext { get; set; }

    protected override void OnStarted()
    {
        (frames, since) = (World.Clock.Frame, World.Clock.RealNow);
        CallRepeatedly(frequency, frequency, Read);
    }

    void Read()
    {
        var (frame, now) = (World.Clock.Frame, World.Clock.RealNow);
        if (fpxtext != null) fpxtext.Text = Math.Round((frame - frames) / (now - since)).ToString();
        (frames, since) = (frame, now);
    }
}
