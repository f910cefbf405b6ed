namespace Pemko.Game.Shell.Fitting;

/// <summary>A landscape that is larger than most windows, and grows with those that are wider or higher still.</summary>
public sealed class CoversScreen : Component
{
    /// <summary>Off: it has bands above and below for that. Friends who stand in it would leave the window.</summary>
    public bool GrowsHigher { get; set; } = true;

    protected override void OnEnabled()
    {
        World.View.Changed.Hear(Fit);
        Fit();
    }

    void Fit()
    {
        float aspect = World.View.PixelSize.X / World.View.PixelSize.Y;
        float wider = Math.Min(aspect, ResolutionDetector.Widest) * 640 / Object.SizeDelta.X;
        float higher = GrowsHigher ? CanvasAutoScalar.HeightFor(aspect) / Object.SizeDelta.Y : 1;
        Object.Scale = new(Math.Max(1, Math.Max(wider, higher)));
    }
}
