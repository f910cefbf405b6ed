using System.Numerics;

namespace Pemko.Game.Shell.Fitting;

/// <summary>Smaller on squarer screens, in step with their shape.</summary>
public sealed class ScreenScale : FollowsScreen
{
    public Vector2 wideScreenScale { get; set; } = Vector2.One;

    protected override void Fit(ResolutionDetector screen) => Object.Scale = screen.screenType switch
    {
        <= ScreenType.NormalTall => new(Math.Max(screen.AspectRatio / 1.6f, .7f)),
        ScreenType.ExtraWide => Object.Scale,
        _ => wideScreenScale,
    };
}
