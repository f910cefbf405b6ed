using System.Numerics;
using Pemko.Engine.Sound;

namespace Pemko.Engine.Skeletons;

/// <summary>Adds to the pose of the clips what a character does by itself.</summary>
sealed class Life(Rig rig, Random random)
{
    /// <summary>Eyes that open stay so for a while: they have something to say.</summary>
    const float JustOpened = .9f;

    readonly LifeSettings settings = rig.Life;
    readonly Spring[] springs = new Spring[rig.Life.Followers.Length];
    readonly Mouth mouth = new(rig.Life);
    double time = random.NextSingle() * rig.Life.BreathSeconds;      // several of one kind don't breathe in step
    float untilBlink = rig.Life.BlinkPause.From * random.NextSingle();

    /// <param name="joints">Placed anew on the way.</param>
    /// <param name="carried">How far the whole character was moved since the last call, in its own units.</param>
    public void Add(Pose pose, Joints joints, float seconds, Vector2 carried, ILoudness? voice, bool speaks)
    {
        time += seconds;
        float breath = .5f - (float)Math.Cos(time / settings.BreathSeconds * Math.Tau) / 2;
        foreach (var (channel, size) in settings.Breath) pose.Numbers[channel] += size * breath;
        Blink(pose, seconds);
        if (settings.MouthSlot >= 0 && mouth.Next(time, voice, speaks) is >= 0 and var picture) pose.Pictures[settings.MouthSlot] = picture;
        Follow(pose, joints, seconds, carried);
    }

    void Blink(Pose pose, float seconds)
    {
        if (settings.EyesSlot < 0) return;
        untilBlink -= seconds;
        if (!settings.OpenEyes.Contains(pose.Pictures[settings.EyesSlot])) untilBlink = Math.Max(untilBlink, JustOpened);
        if (untilBlink > 0) return;
        float since = -untilBlink;
        foreach (var (eyes, length) in settings.Blink)
        {
            if (since < length)
            {
                pose.Pictures[settings.EyesSlot] = eyes;
                return;
            }
            since -= length;
        }
        untilBlink = settings.BlinkPause.From + random.NextSingle() * (settings.BlinkPause.To - settings.BlinkPause.From);
    }

    void Follow(Pose pose, Joints joints, float seconds, Vector2 carried)
    {
        if (springs.Length == 0) return;
        if (seconds >= Figure.Forgotten) Array.Clear(springs);
        joints.Place(pose);
        for (int i = 0; i < springs.Length; i++)
        {
            ref readonly var follower = ref settings.Followers[i];
            springs[i].Step(follower, joints[follower.Bone], seconds, carried);
        }
        for (int i = 0; i < springs.Length; i++) pose.Numbers[settings.Followers[i].Bone * Channel.PerBone + Channel.Rotation] += springs[i].Angle;
    }
}
