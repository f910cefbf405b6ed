using System.Numerics;

namespace Pemko.Engine.Layout;

/// <summary>Where children or a text stand when there is more room than they need.</summary>
public enum Alignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

static class Alignments
{
    /// <summary>The part of the free room that lies left of and above the content.</summary>
    internal static Vector2 Share(this Alignment alignment) => new((int)alignment % 3 / 2f, (int)alignment / 3 / 2f);
}
