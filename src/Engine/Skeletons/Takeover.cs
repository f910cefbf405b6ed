using Pemko.Engine.Motion;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// Lets a new animation take over from the pose of the moment, so that any may be cut short. Only the difference fades: where one animation goes on from
/// another there is none, and nothing falters.
/// </summary>
sealed class Takeover(Rig rig)
{
    const float Shortest = .1f, Longest = .24f, DegreesPerSecond = 600;

    /// <summary>Farther than this he does not step; he comes in from elsewhere. Down from a saddle he leaps himself, but a hand has put him up there.</summary>
    const float Far = 200, FarUp = 60;

    readonly float[] offsets = new float[rig.OwnBones * Channel.PerBone], body = new float[Channel.OfBody];
    double began = double.NegativeInfinity;
    float length = Shortest;

    public void Remember(Pose before)
    {
        before.Numbers.AsSpan(0, offsets.Length).CopyTo(offsets);
        before.Numbers.AsSpan(^Channel.OfBody..).CopyTo(body);
    }

    /// <param name="first">The new animation at its first moment.</param>
    public void Begin(Pose first, double now)
    {
        float largest = 0;
        for (int i = 0; i < offsets.Length; i++)
        {
            offsets[i] -= first.Numbers[i];
            if (i % Channel.PerBone != Channel.Rotation) continue;
            offsets[i] = MathF.IEEERemainder(offsets[i], 360);
            largest = Math.Max(largest, Math.Abs(offsets[i]));
        }
        for (int i = 0; i < body.Length; i++) body[i] -= first.OfBody(i);
        if (Math.Abs(offsets[Channel.X]) > Far || offsets[Channel.Y] is < -Far or > FarUp) offsets[Channel.X] = offsets[Channel.Y] = 0;
        (began, length) = (now, Math.Clamp(largest / DegreesPerSecond, Shortest, Longest));
    }

    public void Smooth(Pose pose, double now)
    {
        float part = (float)(now - began) / length;
        if (part >= 1) return;
        part = 1 - Ease.SineInOut.At(part);
        for (int i = 0; i < offsets.Length; i++) pose.Numbers[i] += offsets[i] * part;
        for (int i = 0; i < body.Length; i++) pose.Numbers[^(body.Length - i)] += body[i] * part;
    }
}
