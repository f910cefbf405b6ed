using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Physics;

/// <summary>
/// The room that an object takes up, for asking what lies at a point, what touches what, and where thrown things land. Whoever listens to
/// <see cref="Entered"/> and the like hears of every other box, solid or not; <see cref="SceneObject.Tag"/> tells which matter.
/// </summary>
public sealed class Box : Component
{
    List<Box> touching = [], before = [];

    /// <summary>In units of the object, around its middle; 0,0 is the object's own size.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Thrown things stop at it instead of passing through.</summary>
    public bool IsSolid { get; set; }

    public event Action<Box>? Entered, Stays, Left;

    /// <summary>Those that it touched in the last physics step, while somebody listens.</summary>
    public IReadOnlyList<Box> Touching => touching;

    internal bool IsListening => Entered != null || Stays != null || Left != null;

    /// <summary>Whether a point of the world lies in it.</summary>
    public bool Contains(Vector2 point)
    {
        var (middle, half) = Local;
        var away = Vector2.Abs(Object.FromCanvas(point * SceneObject.UnitsPerWorldUnit) - middle);
        return !Object.IsFlat && away.X <= half.X && away.Y <= half.Y;
    }

    internal Extent Extent
    {
        get
        {
            var (middle, half) = Local;
            var (min, max) = Object.Bounds(middle - half, middle + half);
            return new(min / SceneObject.UnitsPerWorldUnit, max / SceneObject.UnitsPerWorldUnit);
        }
    }

    (Vector2 Middle, Vector2 Half) Local => (Object.LowerLeft + Object.Size / 2, (Size == Vector2.Zero ? Object.Size : Size) / 2);

    protected override void OnEnabled() => World.Boxes.Add(this);

    protected override void OnDisabled()
    {
        World.Boxes.Remove(this);
        touching.Clear();       // shown again, it meets everybody anew
    }

    /// <summary>Where it is in this physics step, for all who ask.</summary>
    internal Extent Now { get; private set; }

    internal void BeginStep()
    {
        Now = Extent;
        (touching, before) = (before, touching);
        touching.Clear();
    }

    internal void Meet(Box other) => touching.Add(other);

    internal void Tell()
    {
        foreach (var other in before)
            if (!touching.Contains(other)) Left?.Invoke(other);
        for (int i = 0; i < touching.Count; i++)        // ends when a listener switches this one off
            if (touching[i] is { IsRunning: true } other) (before.Contains(other) ? Stays : Entered)?.Invoke(other);
    }
}
