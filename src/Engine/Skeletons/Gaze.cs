using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>Lets a character follow something with its head, over whatever its animations do.</summary>
sealed class Gaze
{
    /// <summary>In units of the character: what is farther away turns the head no more.</summary>
    const float Far = 380;

    const float Quick = 7, MostLook = .85f, MostNod = .6f, MostTilt = 5;

    /// <summary>This far to the side the eyes go along.</summary>
    const float Aside = .3f;

    readonly int body, head, eyes;
    readonly short ahead, left, right;
    Vector2 now;

    public Gaze(Rig rig)
    {
        (body, head, eyes) = (rig.Bones.Length * Channel.PerBone, rig.FindBone("head"), rig.FindSlot("eyes"));
        if (eyes < 0) return;
        ahead = rig.RestPictures[eyes];
        (left, right) = (rig.HasPicture("eyes-left") ? rig.FindPicture("eyes-left") : ahead, rig.HasPicture("eyes-right") ? rig.FindPicture("eyes-right") : ahead);
    }

    /// <param name="point">In units of the character, y down. None: back to where the animations look.</param>
    public void Add(Pose pose, Joints joints, Vector2? point, float seconds)
    {
        var toward = point is { } seen && head >= 0 ? Vector2.Clamp((seen - joints[head].Translation) / Far, -Vector2.One, Vector2.One) : default;
        now += (toward - now) * (1 - MathF.Exp(-seconds * Quick));
        if (now.LengthSquared() < .0001f || head < 0) return;
        Turn(pose, body + Channel.Look, now.X * MostLook);
        Turn(pose, body + Channel.Nod, now.Y * MostNod);
        pose.Numbers[head * Channel.PerBone + Channel.Rotation] += now.X * MostTilt;
        if (eyes >= 0 && pose.Pictures[eyes] == ahead && MathF.Abs(now.X) > Aside) pose.Pictures[eyes] = now.X < 0 ? left : right;
    }

    static void Turn(Pose pose, int channel, float more) => pose.Numbers[channel] = Math.Clamp(pose.Numbers[channel] + more, -1, 1);
}
