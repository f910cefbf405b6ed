using System.Numerics;
using Pemko.Engine.Motion;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// Hands that come to the face go down as far as this character's face lies lower than the one the clips are made for,
/// so that all of them cover their own eyes and hold their own cheeks.
/// </summary>
static class ArmReach
{
    const float Degrees = 180 / MathF.PI;

    /// <summary>Writes the turns to add to upper arm, lower arm and hand.</summary>
    public static void Find(Rig rig, Pose pose, in Limbs.Chain arm, float[] reaching)
    {
        reaching[arm.Upper] = reaching[arm.Lower] = reaching[arm.End] = 0;
        var shoulder = rig.Bones[arm.Upper].Joint;
        float upper = rig.Bones[arm.Upper].Rotation + pose.Of(arm.Upper, Channel.Rotation);
        float lower = upper + rig.Bones[arm.Lower].Rotation + pose.Of(arm.Lower, Channel.Rotation);
        var wrist = shoulder + Along(upper, arm.UpperLength) + Along(lower, arm.LowerLength);
        float drop = rig.Limbs!.Lower * Part((-wrist.Y - 84) / 22) * Part((124 - Math.Abs(wrist.X)) / 34); // above the shoulders, not far out
        if (Math.Abs(drop) < .1f) return;

        float bend = MathF.Sin((lower - upper) / Degrees) < 0 ? -1 : 1;
        var (newUpper, newLower) = Bend(wrist + new Vector2(0, drop) - shoulder, arm.UpperLength, arm.LowerLength, bend);
        reaching[arm.Upper] = Near(newUpper - upper);
        reaching[arm.Lower] = Near(newLower - lower - (newUpper - upper));
        reaching[arm.End] = -Near(newLower - lower);
    }

    /// <summary>The angles at which two lengths meet the target.</summary>
    static (float Upper, float Lower) Bend(Vector2 target, float u, float l, float bend)
    {
        float far = Math.Clamp(target.Length(), Math.Abs(u - l) + 1, u + l - .5f);
        float upper = MathF.Atan2(-target.X, target.Y) * Degrees - bend * MathF.Acos((u * u + far * far - l * l) / (2 * u * far)) * Degrees;
        return (upper, upper + bend * (180 - MathF.Acos((u * u + l * l - far * far) / (2 * u * l)) * Degrees));
    }

    static Vector2 Along(float angle, float length)
    {
        var (sin, cos) = MathF.SinCos(angle / Degrees);
        return new(-sin * length, cos * length);
    }

    static float Part(float value) => Ease.SineInOut.At(Math.Clamp(value, 0, 1));

    static float Near(float angle) => MathF.IEEERemainder(angle, 360);
}
