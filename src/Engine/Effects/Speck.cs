using System.Numerics;
using Pemko.Engine.Drawing;

namespace Pemko.Engine.Effects;

/// <summary>One flying picture. Where it is follows from its age alone, so an effect looks the same at any frame rate.</summary>
struct Speck
{
    public Crowd Crowd;
    public int Shape;
    public Color Color;
    public double Born;
    public float Life, Size, Tilt, Spin, Phase;
    public Vector2 Start, Velocity;

    /// <summary>y upwards. The first speed fades by e^(-drag · t) while the pull downwards adds to it.</summary>
    public readonly Vector2 At(float age)
    {
        var part = Crowd.Part;
        float way = Way(age);
        var place = Start + Velocity * way;
        place.Y -= part.Fall * (part.Drag > 0 ? (age - way) / part.Drag : age * age / 2);
        if (part.Sway.Y <= 0) return place;
        var (sin, cos) = MathF.SinCos(2 * MathF.PI * (age / part.Sway.Y + Phase));
        return place + part.Sway.X * MathF.Min(1, age * 2) * new Vector2(sin, cos * part.Orbit);
    }

    public readonly Vector2 SpeedAt(float age) => Velocity * MathF.Exp(-Crowd.Part.Drag * age) - new Vector2(0, Crowd.Part.Fall * Way(age));

    readonly float Way(float age) => Crowd.Part.Drag > 0 ? (1 - MathF.Exp(-Crowd.Part.Drag * age)) / Crowd.Part.Drag : age;
}
