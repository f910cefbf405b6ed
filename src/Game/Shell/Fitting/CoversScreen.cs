namespace Pemko.Game.Shell.Fitting;

/// <summary>A landscape that is larger than most windows, and grows with those that are wider still.</summary>
public sealed class CoversScreen : Component
{
    protected override void OnEnabled()
    {
        World.View.Changed += Fit;
        Fit();
    }

    protected override void OnDisabled() => World.View.Changed -= Fit;

    void Fit()
    {
        float aspect = Math.Min(World.View.PixelSize.X / World.View.PixelSize.Y, ResolutionDetector.Widest);
        Object.Scale = new(Math.Max(1, aspect * 640 / Object.SizeDelta.X));
    }
}
