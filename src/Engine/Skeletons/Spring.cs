using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>An ear, a tuft or a part of a tail: held back by the air when its bone moves, and brought home by a spring.</summary>
struct Spring
{
    const float Tick = 1 / 120f, Fastest = 900, Teleport = 160;
    const int MostSteps = 12;

    float rest, speed, rotation;
    Vector2 place;
    bool isKnown;

    /// <summary>Degrees to add to the bone.</summary>
    public float Angle { get; private set; }

    public void Step(in LifeSettings.Follower follower, in Matrix3x2 bone, float seconds, Vector2 carried)
    {
        rest += seconds;
        int steps = (int)(rest / Tick);
        if (steps == 0 && isKnown) return;
        rest -= steps * Tick;

        var tip = Vector2.TransformNormal(follower.Tip, bone);
        float length = Math.Max(1, tip.Length()), now = MathF.Atan2(tip.Y, tip.X) * 180 / MathF.PI;
        var way = bone.Translation - place + carried;
        if (!isKnown || way.Length() > Teleport) way = default;
        float turning = isKnown ? Speed(MathF.IEEERemainder(now - rotation, 360), steps) : 0;
        float across = Speed((way.Y * tip.X - way.X * tip.Y) / length, steps);      // along the way that a growing angle moves the tip
        float pull = Math.Clamp(-turning * follower.Turned - across * follower.Moved, -follower.Limit, follower.Limit);
        for (int i = Math.Min(steps, MostSteps); i > 0; i--)
        {
            speed += ((pull - Angle) * follower.Stiff - speed * follower.Damp) * Tick;
            Angle += speed * Tick;
        }
        (place, rotation, isKnown) = (bone.Translation, now, true);
    }

    static float Speed(float way, int steps) => steps == 0 ? 0 : Math.Clamp(way / (steps * Tick), -Fastest, Fastest);
}
