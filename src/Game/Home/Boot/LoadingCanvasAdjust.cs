using System.Numerics;
using Pemko.Game.Shell.Fitting;

namespace Pemko.Game.Home.Boot;

/// <summary>Fits the loading screen to the window, also while that is dragged: bars where it is too square or too wide, and a name as large as there is room for.</summary>
public sealed class LoadingCanvasAdjust : Component
{
    const float EverySeconds = .1f, UsualAspect = 1.775f, Squarest = 1.05f;

    static readonly Vector2 usualLogo = new(400, 600), smallLogo = new(200, 300);

    public SceneObject IntroRect { get; set; } = null!;
    public SceneObject LogoImage { get; set; } = null!;

    /// <summary>Width by height that stays between the bars.</summary>
    public float targetAspectRatioHeight { get; set; } = 1.4f;
    public float targetAspectRatioWidth { get; set; } = 2.6f;

    public void AspectHandler()
    {
        UpdateLetterboxing();
        float aspect = IntroRect.Size.X / IntroRect.Size.Y;
        var size = usualLogo * (aspect / UsualAspect);
        LogoImage.SizeDelta = aspect <= 1.4f || size.X <= smallLogo.X ? smallLogo : size;
    }

    public void UpdateLetterboxing()
    {
        var view = World.View;
        if (!ResolutionDetector.Letterbox(view, Squarest, targetAspectRatioHeight, targetAspectRatioWidth)) return;
        var seen = view.ViewportPixels;
        view.CanvasSize = seen.X > seen.Y * UsualAspect ? new(640 * seen.X / seen.Y, 640) : new(1136, 1136 * seen.Y / seen.X);
    }

    protected override void OnEnabled()
    {
        AspectHandler();
        CallRepeatedly(EverySeconds, EverySeconds, AspectHandler);
    }

    protected override void OnDisabled() => CancelCall(AspectHandler);
}
