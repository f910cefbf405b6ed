using System.Numerics;

namespace Pemko.Game.Shell.Fitting;

/// <summary>A scale of its own for each shape of the screen.</summary>
public sealed class ObjectScale : FollowsScreen
{
    public Vector2 TallScreenScale { get; set; }
    public Vector2 WideScreenScale { get; set; }

    /// <summary>On: the eight scales below count; off: only the two above, and the other shapes keep the scale they find.</summary>
    public bool IsNewCC { get; set; }

    public Vector2 BelowExtraTallFold6Screen { get; set; } = new(.7f);
    public Vector2 ExtraTallFold6Screen { get; set; } = new(.7f);
    public Vector2 ExtraTallScreen { get; set; } = new(.7f);
    public Vector2 TallScreen { get; set; } = new(.8f);
    public Vector2 NormalTallScreen { get; set; } = new(.85f);
    public Vector2 NormalScreen { get; set; } = Vector2.One;
    public Vector2 WideScreen { get; set; } = Vector2.One;
    public Vector2 ExtraWideScreen { get; set; } = Vector2.One;

    protected override void Fit(ResolutionDetector screen) => Object.Scale = IsNewCC
        ? screen.screenType.Pick(BelowExtraTallFold6Screen, ExtraTallFold6Screen, ExtraTallScreen, TallScreen, NormalTallScreen, NormalScreen, WideScreen, ExtraWideScreen)
        : screen.screenType switch
        {
            ScreenType.Tall => TallScreenScale,
            ScreenType.Normal or ScreenType.Wide => WideScreenScale,
            _ => Object.Scale,
        };
}
