using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Physics;

/// <summary>All boxes that are in the scene now. Points are world points.</summary>
public sealed class Boxes
{
    readonly Roster<Box> boxes = new();
    readonly Roster<Body> bodies = new();
    readonly List<Box> sorted = [];

    internal Boxes(World world) => world.AddStep(FramePhase.Physics, Step);

    internal List<Box> All => boxes.All;

    /// <summary>Those in which a point lies, the ones added last first.</summary>
    public IEnumerable<Box> At(Vector2 point) => Enumerable.Reverse(All.ToArray()).Where(box => box.Contains(point));

    /// <summary>The first box that a ray straight down from a point meets, solid or not.</summary>
    /// <param name="but">An object that does not count, such as the one that is dragged.</param>
    public Box? Below(Vector2 point, SceneObject? but = null) => All
        .Where(box => box.Object != but && box.Extent is var extent && extent.Min.X <= point.X && point.X <= extent.Max.X && extent.Min.Y <= point.Y)
        .MaxBy(box => MathF.Min(box.Extent.Max.Y, point.Y));

    internal void Add(Box box) => boxes.Add(box);

    internal void Remove(Box box) => boxes.Remove(box);

    internal void Add(Body body) => bodies.Add(body);

    internal void Remove(Body body) => bodies.Remove(body);

    void Step()
    {
        bodies.Tell(static body => body.Try(static b => ((Body)b).Move()));
        if (!All.Exists(static b => b.IsListening || b.Touching.Count > 0)) return;
        foreach (var box in All) box.BeginStep();
        FindMeetings();
        boxes.Tell(static box => box.Try(static b => ((Box)b).Tell()));
    }

    /// <summary>From left to right, so that each box is compared only with those beside it.</summary>
    void FindMeetings()
    {
        sorted.Clear();
        sorted.AddRange(All);
        sorted.Sort(static (a, b) => a.Now.Min.X.CompareTo(b.Now.Min.X));
        for (int i = 0; i < sorted.Count; i++)
            for (int j = i + 1; j < sorted.Count && sorted[j].Now.Min.X < sorted[i].Now.Max.X; j++)
            {
                if (!sorted[i].Now.Overlaps(sorted[j].Now)) continue;
                if (sorted[i].IsListening) sorted[i].Meet(sorted[j]);
                if (sorted[j].IsListening) sorted[j].Meet(sorted[i]);
            }
    }
}
