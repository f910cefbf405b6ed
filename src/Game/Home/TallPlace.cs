using System.Numerics;

namespace Pemko.Game.Home;

/// <summary>
/// Where an object of the home screen stands, and how large it is, in a window of 4:3. Between that and 16:9 it moves from the one place to the other, so
/// that a squarer window is filled instead of showing more sky.
/// </summary>
public sealed class TallPlace : Component
{
    const float WideHeight = 640, TallHeight = 852;

    Vector2 wideAt, wideScale;

    /// <summary>None: keeps its place.</summary>
    public Vector2? At { get; set; }

    public float Grow { get; set; } = 1;

    protected override void OnCreated() => (wideAt, wideScale) = (Object.AnchoredPosition, Object.Scale);

    protected override void OnEnabled()
    {
        World.View.Changed += Fit;
        Fit();
    }

    protected override void OnDisabled() => World.View.Changed -= Fit;

    void Fit()
    {
        float tall = Math.Clamp((World.View.CanvasSize.Y - WideHeight) / (TallHeight - WideHeight), 0, 1);
        if (At is { } at) Object.AnchoredPosition = Vector2.Lerp(wideAt, at, tall);
        Object.Scale = wideScale * float.Lerp(1, Grow, tall);
    }
}
