using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Physics;

/// <summary>
/// Lets an object fly and fall. When its own <see cref="Box"/> is solid, it stops at solid boxes that lie in its way. One that begins a little inside a box,
/// or with nothing below to catch it, is set onto that; out of any other it falls.
/// </summary>
public sealed class Body : Component
{
    /// <summary>World units a second, every second.</summary>
    const float Gravity = 9.81f;

    /// <summary>What rests on something lies this deep in it at most.</summary>
    const float Slack = .01f;

    Vector2 velocity;
    Box? ground;

    /// <summary>World units a second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set
        {
            velocity = value;
            if (value != Vector2.Zero) ground = null;
        }
    }

    /// <summary>How strongly it falls; 0 not at all.</summary>
    public float GravityScale { get; set; } = 1;

    /// <summary>It came down onto a box. Told once, until it has left that, was thrown again, or floated at rest in between.</summary>
    public event Action<Box>? Landed;

    protected override void OnEnabled() => World.Boxes.Add(this);

    protected override void OnDisabled() => World.Boxes.Remove(this);

    internal void Move()
    {
        float seconds = World.Clock.Delta;
        velocity -= new Vector2(0, Gravity * GravityScale * seconds);
        if (velocity == Vector2.Zero)
        {
            ground = null;
            return;
        }
        var own = Get<Box>() is { IsSolid: true, IsRunning: true } box ? box : null;
        if (own != null && velocity.Y < 0) ClimbOut(own);
        var way = velocity * seconds;
        var met = own == null ? null : Stop(own, ref way);
        Object.Position += way;
        bool isNew = met != null && met != ground;
        ground = met;
        if (isNew) Landed?.Invoke(met!);
    }

    /// <summary>A child let go of with the feet in the grass stands on it.</summary>
    void ClimbOut(Box own)
    {
        var extent = own.Extent;
        Box? around = null;
        bool isCaught = false;
        foreach (var box in World.Boxes.All)
        {
            var other = box.Extent;
            if (!box.IsSolid || box == own || other.Min.X >= extent.Max.X - Slack || extent.Min.X >= other.Max.X - Slack) continue;
            if (other.Max.Y <= extent.Min.Y + Slack) isCaught = true;
            else if (other.Overlaps(extent) && other.Max.Y > (around?.Extent.Max.Y ?? float.MinValue)) around = box;
        }
        if (around == null || isCaught && around.Extent.Max.Y > (extent.Min.Y + extent.Max.Y) / 2) return;
        Object.Position += new Vector2(0, around.Extent.Max.Y - extent.Min.Y);
    }

    /// <summary>Shortens the way to what is free and tells what lies below at its end.</summary>
    Box? Stop(Box own, ref Vector2 way)
    {
        var (before, extent) = (velocity, own.Extent);
        Box? below = null;
        foreach (var box in World.Boxes.All)
        {
            if (!box.IsSolid || box == own) continue;
            var other = box.Extent;
            if (extent.Min.Y < other.Max.Y - Slack && other.Min.Y < extent.Max.Y - Slack && IsMet(extent.Min.X, extent.Max.X, other.Min.X, other.Max.X, ref way.X)) velocity.X = 0;
            if (extent.Min.X >= other.Max.X || other.Min.X >= extent.Max.X || !IsMet(extent.Min.Y, extent.Max.Y, other.Min.Y, other.Max.Y, ref way.Y)) continue;
            if (before.Y < 0) below = box;
            velocity.Y = 0;
        }
        return below;
    }

    /// <summary>Along one axis: whether something that was outside would get in.</summary>
    static bool IsMet(float min, float max, float otherMin, float otherMax, ref float way)
    {
        if (way < 0 && min >= otherMax - Slack && min + way < otherMax) way = otherMax - min;
        else if (way > 0 && max <= otherMin + Slack && max + way > otherMin) way = otherMin - max;
        else return false;
        return true;
    }
}
