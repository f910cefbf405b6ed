using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Input;

/// <summary>One finger, or the mouse with its button held, from its press to its lift.</summary>
public sealed class PointerData
{
    internal const float UsualTremble = 10;

    const double RestSeconds = 1;

    readonly World world;
    SceneObject? dragged;
    Vector2 restPixels;
    double restsSince;

    internal PointerData(World world, int id, Vector2 pixels)
    {
        this.world = world;
        Id = id;
        Pixels = PressPixels = restPixels = pixels;
        restsSince = world.Clock.Now;
    }

    public int Id { get; }

    /// <summary>In the window, from its upper left corner downwards.</summary>
    public Vector2 Pixels { get; private set; }
    public Vector2 PressPixels { get; }

    /// <summary>In canvas units from the middle of the screen, upwards.</summary>
    public Vector2 CanvasPosition => View.ScreenToCanvas(Pixels);

    /// <summary>In world units from the middle of the screen, upwards.</summary>
    public Vector2 Position => View.ScreenToWorld(Pixels);
    public Vector2 PressPosition => View.ScreenToWorld(PressPixels);

    /// <summary>How far it went since the last event, in canvas units.</summary>
    public Vector2 CanvasDelta { get; private set; }

    /// <summary>It hasn't moved for a second, such as the hand of a child who leans on the screen.</summary>
    public bool IsResting => world.Clock.Now >= restsSince + RestSeconds;

    /// <summary>It wasn't lifted but taken back, by the device or by another finger: what it held is not let go over anything.</summary>
    public bool IsBrokenOff { get; internal set; }

    /// <summary>The topmost object under the finger now, whoever handles the event.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that took the press; it is told of the lift.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>
    /// The object that takes the drag, known from the press on. A handler may clear it: that object then hears nothing more of this touch, and nothing
    /// can be dropped.
    /// </summary>
    public SceneObject? Dragged
    {
        get => dragged.Exists() ? dragged : null;
        set
        {
            if (value == null && Pressed == dragged) Pressed = null;
            if (value == null && Clicked == dragged) Clicked = null;
            dragged = value;
        }
    }

    /// <summary>
    /// How far it may tremble, in canvas units, before it drags. Set in <see cref="IDrag.OnDragPossible"/>; for whoever draws it is 0.
    /// </summary>
    public float Tremble { get; set; } = UsualTremble;

    /// <summary>It really drags: it moved far enough since the press.</summary>
    public bool IsDragging => HasMoved && Dragged != null;

    internal bool HasMoved { get; set; }
    internal bool IsLifted { get; set; }

    /// <summary>A scroll view hands the drag to all above it, so that none of them does it again.</summary>
    internal bool IsPassedOn { get; set; }
    internal SceneObject? Clicked { get; set; }

    /// <summary>The objects that it is on, from the hit one upwards.</summary>
    internal List<SceneObject> Entered { get; set; } = [];
    internal long LastFrame { get; set; }

    View View => world.View;

    internal void MoveTo(Vector2 pixels)
    {
        var before = CanvasPosition;
        Pixels = pixels;
        CanvasDelta = CanvasPosition - before;
        if (Vector2.Distance(pixels, restPixels) > UsualTremble * View.PixelScale) (restPixels, restsSince) = (pixels, world.Clock.Now);
    }
}
