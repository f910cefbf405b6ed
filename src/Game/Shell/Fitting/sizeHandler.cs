namespace Pemko.Game.Shell.Fitting;

/// <summary>As large as <see cref="GameUIController.SafeArea"/>.</summary>
public sealed class sizeHandler : FollowsScreen
{
    protected override void OnStarted() => CallAfter(0, FitNow);

    protected override void Fit(ResolutionDetector screen) => FitNow();

    void FitNow()
    {
        if (GameUIController.SafeArea is { } area) Object.SizeDelta = area.Size;
    }
}
