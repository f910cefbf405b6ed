using System.Numerics;

namespace Pemko.Game.Shell.Fitting;

/// <summary>Something that is put right for the shape of the screen when it shows and whenever the window changes.</summary>
public abstract class FollowsScreen : Component
{
    protected abstract void Fit(ResolutionDetector screen);

    protected override void OnEnabled()
    {
        ResolutionDetector.OnResolutionChangedEvent.Hear(Refit);
        Refit(default);
    }

    void Refit(Vector2 pixels) => Fit(ResolutionDetector.Instance);
}
