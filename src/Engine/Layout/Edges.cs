using System.Numerics;

namespace Pemko.Engine.Layout;

/// <summary>Distances from the four edges of a rectangle inwards; they may be negative.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    internal Vector2 Sum => new(Left + Right, Bottom + Top);

    /// <summary>"12" for all edges, or "left,bottom,right,top".</summary>
    public static Edges Parse(string text)
    {
        var numbers = Array.ConvertAll(text.Split(','), float.Parse);
        return numbers switch
        {
            [var all] => new(all, all, all, all),
            [var left, var bottom, var right, var top] => new(left, bottom, right, top),
            _ => throw new FormatException($"\"{text}\" is neither one distance nor left,bottom,right,top"),
        };
    }
}
