using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

/// <summary>Notices when the family has turned the machine over to its other landscape side.</summary>
public sealed class NewCCOrientationControl : LiveInstance<NewCCOrientationControl>
{
    /// <summary>From a new size of the window. Others that come meanwhile are looked at together.</summary>
    const float UntilCheck = .2f;

    static readonly PerRun<ScreenOrientation> last = new(() => ScreenOrientation.None);
    public static Signal<Action> OnOrientationChange { get; } = new();

    /// <summary>The landscape side that was told last.</summary>
    public static ScreenOrientation orientation => last.Value;

    public static bool iSLandScapeLeft => !iSLandScapeRight;

    public static bool iSLandScapeRight => orientation == ScreenOrientation.LandscapeRight;

    public void CheckForOrientationChange()
    {
        var now = World.Device.Orientation;
        if (now == orientation || now is not (ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight)) return;
        last.Value = now;
        OnOrientationChange.Tell(hear => hear());
    }

    protected override void OnStarted() => CheckForOrientationChange();

    protected override void OnResized()
    {
        if (!IsCallPending(CheckForOrientationChange)) CallAfter(UntilCheck, CheckForOrientationChange);
    }
}
