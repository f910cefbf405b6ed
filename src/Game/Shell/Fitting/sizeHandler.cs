using Pemko.Game.Home;

namespace Pemko.Game.Shell.Fitting;

/// <summary>As large as the part of the home screen that nothing covers.</summary>
public sealed class sizeHandler : FollowsScreen
{
    protected override void OnStarted() => CallAfter(0, FitNow);

    protected override void Fit(ResolutionDetector screen) => FitNow();

    void FitNow()
    {
        if (MainScreen.Instance?.Object.Find("SafeArea") is { } area) Object.SizeDelta = area.Size;
    }
}
