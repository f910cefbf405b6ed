using System.Numerics;

namespace Pemko.Engine.Physics;

/// <summary>An upright rectangle in world units.</summary>
readonly record struct Extent(Vector2 Min, Vector2 Max)
{
    public bool Overlaps(Extent other) => Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;
}
