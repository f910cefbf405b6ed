using System.Numerics;

namespace Pemko.Game.Shell.Fitting;

/// <summary>
/// Sits on the main canvas and sets how many units of it the window shows: 640 high and as wide as the window allows, or 1136 wide and higher in
/// squarer windows. What is laid out for 1136 x 640 therefore fits every window.
/// </summary>
public sealed class CanvasAutoScalar : LiveInstance<CanvasAutoScalar>
{
    const float Width = 1136, Height = 640, HeightBetweenBars = 850;

    /// <summary>What must be seen, in canvas units. Its height always fills the window's; a screen that fits itself may set it.</summary>
    public Vector2 ReferenceResolution
    {
        get;
        set
        {
            field = value;
            FillHeight();
        }
    } = new(Width, Height);

    public void UpdateCanvasScale()
    {
        if (StackManager.Instance.HasOwnHeight) FillHeight();
        else ReferenceResolution = new(Width, HeightFor(World.View.PixelSize.X / World.View.PixelSize.Y));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UpdateCanvasScale();
    }

    protected override void OnFrame() => UpdateCanvasScale();

    void FillHeight()
    {
        var pixels = World.View.ViewportPixels;
        World.View.CanvasSize = new(ReferenceResolution.Y * pixels.X / pixels.Y, ReferenceResolution.Y);
    }

    /// <param name="aspect">Width by height of the window.</param>
    internal static float HeightFor(float aspect) =>
        aspect >= Width / Height ? Height : aspect <= ResolutionDetector.Squarest ? HeightBetweenBars : Width / aspect;
}
