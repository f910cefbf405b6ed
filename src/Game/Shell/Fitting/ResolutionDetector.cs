using System.Numerics;

namespace Pemko.Game.Shell.Fitting;

/// <summary>
/// Measures the window, sorts its shape into a <see cref="ScreenType"/>, puts bars beside the game where the window is squarer or wider than the
/// game can fill, and tells everybody about a new size while the window is still being dragged.
/// </summary>
public sealed class ResolutionDetector : Singleton<ResolutionDetector>
{
    /// <summary>A window that is wider for its height has bars at its sides.</summary>
    internal const float Widest = 2.85f;

    const float SecondsAfterReturn = .3f;

    SceneObject? pause;

    /// <summary>The window has a new size, in pixels. Also told after every return to the game, so that each layout can put itself right.</summary>
    public static Signal<Action<Vector2>> OnResolutionChangedEvent { get; } = new();

    public Vector2 currentResolution => World.View.PixelSize;
    public float AspectRatio { get; private set; } = 1.5f;
    public ScreenType screenType { get; private set; }

    /// <summary>Width by height that stays of a window that is squarer, or wider, than the game can fill.</summary>
    public float targetAspectRatioHeight { get; set; } = 1.4f;
    public float targetAspectRatioWidth { get; set; } = 2.6f;

    /// <summary>The whole screen, and the part of it that no notch covers.</summary>
    public SceneObject? _NotchMain { get; set; }
    public SceneObject? _NotchCHild { get; set; }

    /// <summary>From here on the window is too square to be filled.</summary>
    internal static float Squarest => DeviceTypeDetector.Instance.isInMultiWindow ? 1.2f : 1.05f;

    public void CalculateAspectRation()
    {
        AspectRatio = currentResolution.X / currentResolution.Y;
        screenType = Classify(AspectRatio, DeviceTypeDetector.Instance.isInMultiWindow);
        GetNotchInfo();
    }

    public void UpdateLetterboxing() => Letterbox(World.View, Squarest, targetAspectRatioHeight, targetAspectRatioWidth);

    /// <returns>whether bars are needed</returns>
    internal static bool Letterbox(View view, float squarest, float tallest, float widest)
    {
        float aspect = view.PixelSize.X / view.PixelSize.Y;
        var visible = aspect <= squarest ? new Vector2(1, aspect / tallest)
            : aspect > Widest ? new(widest / aspect, 1)
            : Vector2.One;
        view.SetViewport((Vector2.One - visible) / 2, (Vector2.One + visible) / 2);
        return visible != Vector2.One;
    }

    /// <summary>Finds out whether a notch takes a part of the screen's sides; buttons at the edges move away from it.</summary>
    public void GetNotchInfo()
    {
        if (!_NotchMain.Exists() || !_NotchCHild.Exists()) return;
        var holder = GameUIController.Instance;
        holder.NotchDifference = MathF.Abs(_NotchMain.Size.X - _NotchCHild.Size.X);
        holder.isNotchDevice = holder.NotchDifference >= 10;
        holder.BothSideNotch = _NotchCHild.AnchorMin.X != 0 && _NotchCHild.AnchorMax.X != 1;
    }

    /// <summary>The game is covered by a pause.</summary>
    public bool GamePauseEnable => pause.Exists();

    public void CheckForPauseGame()
    {
        if (!GamePauseEnable) pause = World.Templates.TryCreate("Prefabs/UIScreens/GamePause", World.FindTagged("MainCanvas"));
    }

    public void ResumeGame()
    {
        pause?.Destroy();
        World.Clock.Scale = 1;
    }

    protected override void OnCreated() => Measure();

    protected override void OnEnabled() => World.View.Changed.Hear(CheckResolution);

    protected override void OnPaused(bool paused)
    {
        if (!paused) CallAfter(SecondsAfterReturn, CheckResolution);
    }

    protected override void OnFocus(bool focused)
    {
        if (focused) CallAfter(SecondsAfterReturn, CheckResolution);
    }

    void CheckResolution()
    {
        Measure();
        OnResolutionChangedEvent.Tell(hear => hear(currentResolution));
    }

    void Measure()
    {
        UpdateLetterboxing();
        CanvasAutoScalar.Instance?.UpdateCanvasScale();
        CalculateAspectRation();
    }

    internal static ScreenType Classify(float aspect, bool multiWindow) => aspect switch
    {
        < 1.05f => ScreenType.BelowExtraTallFold6,
        < 1.2f when multiWindow => ScreenType.ExtraTallFold6,
        <= 1.35f => ScreenType.ExtraTall,
        <= 1.5f => ScreenType.Tall,
        <= 1.65f => ScreenType.NormalTall,
        < 2 => ScreenType.Normal,
        < 2.2f => ScreenType.Wide,
        _ => ScreenType.ExtraWide,
    };
}
