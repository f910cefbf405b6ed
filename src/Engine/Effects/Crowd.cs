using System.Numerics;
using Pemko.Engine.Drawing;

namespace Pemko.Engine.Effects;

/// <summary>A part of an effect, ready to fly.</summary>
/// <param name="Shapes">Numbers of its pictures on the effect's sheet.</param>
/// <param name="Tints">Taken in turn; none: the colour of the effect.</param>
/// <param name="Figure">Directions of its specks, if they form one.</param>
/// <param name="Then">The parts that begin where each speck ends.</param>
sealed record Crowd(EffectPart Part, int[] Shapes, Color[] Tints, Vector2[]? Figure, Crowd[] Then)
{
    /// <summary>Makes the speck number i of the crowd.</summary>
    /// <param name="size">The rectangle of the object on which the effect lies.</param>
    /// <param name="color">For crowds without a colour of their own.</param>
    public Speck Launch(int i, double born, Vector2 origin, Vector2 size, Color color, Random chance)
    {
        // a burst spreads evenly, a stream goes anywhere
        float share = Part.Over > 0 ? chance.NextSingle() : (i + .5f + Part.Loose * (chance.NextSingle() - .5f)) / Part.Count;
        var start = Part.At + Part.Area.Pick(chance, size, share);
        var toward = Direction(i, start, share);
        float spin = Part.Turn.Pick(chance);
        return new()
        {
            Crowd = this,
            Born = born,
            Shape = Shapes[Shapes.Length > 1 ? chance.Next(Shapes.Length) : 0],
            Color = (Tints.Length > 0 ? Tints[i % Tints.Length] : color).WithAlpha(1),
            Life = Part.Life.Pick(chance),
            Size = 1 + Part.Vary * (2 * chance.NextSingle() - 1),
            Start = origin + start,
            Velocity = toward * Part.Speed.Pick(chance),
            Tilt = Part.Fan ? MathF.Atan2(toward.Y, toward.X) : spin != 0 ? chance.NextSingle() * 2 * MathF.PI : 0,
            Spin = spin * MathF.PI / 180,
            Phase = share,
        };
    }

    Vector2 Direction(int i, Vector2 start, float share)
    {
        if (Figure != null) return Figure[(int)((i + .5f) * Figure.Length / Part.Count) % Figure.Length];
        if (Part.Area.IsEdge) return start == Vector2.Zero ? start : Vector2.Normalize(start);
        var (sin, cos) = MathF.SinCos(float.Lerp(Part.Angle.From, Part.Angle.To, share) * MathF.PI / 180);
        return new(cos, sin);
    }
}
