using System.Numerics;

namespace Pemko.Engine.Scene;

/// <summary>
/// Where the canvas lies in the window. The one place that turns screen places (pixels, from the upper left, downwards) into canvas places (from
/// the middle, upwards) and world places (the same, 64 canvas units each) and back.
/// </summary>
public sealed class View
{
    readonly SceneObject root;

    internal View(SceneObject root)
    {
        this.root = root;
        PixelSize = new(1280, 800);
    }

    /// <summary>Size of the window's content in device pixels.</summary>
    public Vector2 PixelSize
    {
        get;
        set
        {
            if (field == value || value.X < 1 || value.Y < 1) return;
            field = value;
            (ViewportMin, ViewportMax) = (Vector2.Zero, Vector2.One);
            CanvasSize = Fit(value.X / value.Y);
            Changed.Tell(static hear => hear());
        }
    }

    /// <summary>The part of the window that shows the game, in parts of the window; the rest stays in bars.</summary>
    public Vector2 ViewportMin { get; private set; }
    public Vector2 ViewportMax { get; private set; } = Vector2.One;

    /// <summary>Width and height of what the game sees, in canvas units.</summary>
    public Vector2 CanvasSize { get => root.SizeDelta; set => root.SizeDelta = value; }

    /// <summary>Device pixels a canvas unit.</summary>
    public float PixelScale => ViewportPixels.X / CanvasSize.X;

    public Vector2 ViewportPixels => PixelSize * (ViewportMax - ViewportMin);

    /// <summary>The window's content got another size; the canvas was fitted the plain way already.</summary>
    public Signal<Action> Changed { get; } = new();

    public void SetViewport(Vector2 min, Vector2 max) => (ViewportMin, ViewportMax) = (min, max);

    public Vector2 ScreenToCanvas(Vector2 pixels)
    {
        var fromMiddle = (pixels - PixelMiddle) / PixelScale;
        return new(fromMiddle.X, -fromMiddle.Y);
    }

    public Vector2 CanvasToScreen(Vector2 point) => PixelMiddle + new Vector2(point.X, -point.Y) * PixelScale;

    public Vector2 ScreenToWorld(Vector2 pixels) => ScreenToCanvas(pixels) / SceneObject.UnitsPerWorldUnit;

    /// <summary>Whether any part of the object's rectangle lies on the screen.</summary>
    public bool Shows(SceneObject o)
    {
        var (min, max) = o.Bounds(o.LowerLeft, o.LowerLeft + o.Size);
        var half = CanvasSize / 2;
        return o.ActiveInScene && min.X < half.X && min.Y < half.Y && max.X > -half.X && max.Y > -half.Y;
    }

    /// <summary>Middle of the viewport in pixels, from the upper left.</summary>
    public Vector2 PixelMiddle => PixelSize * new Vector2((ViewportMin.X + ViewportMax.X) / 2, 1 - (ViewportMin.Y + ViewportMax.Y) / 2);

    /// <summary>1136 wide and 640 high at 16:9; wider windows show more at the sides, squarer ones more height.</summary>
    static Vector2 Fit(float aspect) => aspect >= 1136 / 640f ? new(640 * aspect, 640) : new(1136, 1136 / aspect);
}
