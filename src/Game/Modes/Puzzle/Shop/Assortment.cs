using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>What comes onto the belts: everything of the shop in turn, and what the child looks for again and again.</summary>
sealed class Assortment(string shape)
{
    /// <summary>Things of each shape.</summary>
    const int OfEach = 6;

    /// <summary>One of this many places holds a thing that is looked for.</summary>
    const int Often = 8;

    internal static readonly string[] Shapes =
        ["Circle", "Heart", "Hexagon", "Moon", "Oval", "Pentagon", "Rectangle", "Rhombus", "Semicircle", "Square", "Star", "Triangle"];

    readonly List<string> queue = [];

    /// <summary>Any thing of the shape that is looked for.</summary>
    internal string AnyRight() => $"{shape}_{World.Current.Random.Next(1, OfEach + 1)}";

    internal static string ShapeOf(string thing) => thing[..thing.IndexOf('_')];

    /// <summary>The next thing. One that is looked for is always on its way.</summary>
    /// <param name="shown">What lies on the belts.</param>
    internal string Next(IEnumerable<string> shown)
    {
        if (queue.Count == 0) Refill();
        if (!IsRight(queue[0]) && !shown.Any(IsRight)) queue.Insert(0, AnyRight());
        var next = queue[0];
        queue.RemoveAt(0);
        return next;
    }

    bool IsRight(string thing) => ShapeOf(thing) == shape;

    void Refill()
    {
        queue.AddRange(Shapes.SelectMany(one => Enumerable.Range(1, OfEach).Select(i => $"{one}_{i}")));
        queue.Shuffle();
        queue.Insert(World.Current.Random.Next(3), AnyRight());
        for (int i = 0; i < queue.Count; i += Often) queue.Insert(i, AnyRight());
    }
}
