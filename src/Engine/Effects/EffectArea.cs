using System.Numerics;
using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.Effects;

/// <summary>Where specks begin: in a circle, in a box, all over the object on which the effect lies ("all"), or along its border ("edge").</summary>
readonly record struct EffectArea(float Radius, Vector2 Box = default, bool IsAll = false, bool IsEdge = false)
{
    public static EffectArea Read(DataNode file) => file.IsText
        ? file.Text switch { "all" => new(0, IsAll: true), "edge" => new(0, IsEdge: true), var other => throw file.Error($"\"{other}\" is no area") }
        : file.As<float[]>() switch
        {
            [var radius] => new(radius),
            [var width, var height] => new(0, new(width, height)),
            _ => throw file.Error("a radius or [width, height] belongs here"),
        };

    /// <param name="size">The object's rectangle.</param>
    /// <param name="around">Which part of the way round the border, 0 to 1.</param>
    public Vector2 Pick(Random chance, Vector2 size, float around)
    {
        if (IsEdge) return Edge(around, size);
        if (IsAll || Box != default) return (IsAll ? size : Box) * new Vector2(chance.NextSingle() - .5f, chance.NextSingle() - .5f);
        var (sin, cos) = MathF.SinCos(chance.NextSingle() * 2 * MathF.PI);
        return new Vector2(cos, sin) * (Radius * MathF.Sqrt(chance.NextSingle()));
    }

    /// <summary>The part t of the way round a rectangle.</summary>
    static Vector2 Edge(float t, Vector2 size)
    {
        var half = size / 2;
        float side = (t < .5f ? t : t - .5f) * 2 * (size.X + size.Y);
        var place = side < size.X ? new Vector2(side - half.X, half.Y) : new Vector2(half.X, half.Y - (side - size.X));
        return t < .5f ? place : -place;
    }
}
