/*
 * Makes the offsets that Courses.Swing runs through, from home and back to it, in equal stretches
 * of time. Punch alternates between two sides, Shake also turns each offset at random. Half a
 * second at 10 swings gives 4 offsets, so five stretches of 0.1 s.
 */
using System.Numerics;

namespace Pemko.Engine.Motion;

/// <summary>The offsets between which punched and shaken things swing.</summary>
static class Swings
{
    public static Course Punch(Vector2 push, float seconds, int vibrato, float elasticity)
    {
        var offsets = new Vector2[Count(seconds, vibrato)];
        // Four offsets at elasticity 1 are 1, -0.75, 0.5 and -0.25 of the push.
        for (int i = 0; i < offsets.Length; i++)
            offsets[i] = push * (i % 2 == 0 ? 1 : -Math.Clamp(elasticity, 0, 1)) * Faded(i, offsets.Length);
        return Courses.Swing(offsets);
    }

    public static Course Shake(Vector2 strength, float seconds, int vibrato, float randomness, bool fading, Random random)
    {
        var offsets = new Vector2[Count(seconds, vibrato)];
        for (int i = 0; i < offsets.Length; i++)
        {
            // Odd offsets point the opposite way, each then turned by up to randomness degrees
            // either way.
            float turn = (i % 2 * 180 + randomness * (2 * random.NextSingle() - 1)) * MathF.PI / 180;
            offsets[i] = Vector2.Transform(strength, Matrix3x2.CreateRotation(turn)) * (fading ? Faded(i, offsets.Length) : 1);
        }
        return Courses.Swing(offsets);
    }

    /// <summary>At least one swing out and back, however short the time.</summary>
    static int Count(float seconds, int vibrato) => Math.Clamp((int)(seconds * vibrato) - 1, 1, 500);

    static float Faded(int i, int count) => 1 - (float)i / count;
}
