using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>What a rig's characters do by themselves: breathe, blink, let ears, hair and tail follow late, move the mouth while they speak.</summary>
sealed class LifeSettings
{
    /// <summary>A part that hangs loosely on another: how strongly turning and moving pull at it, and the spring that brings it home.</summary>
    public readonly record struct Follower(int Bone, Vector2 Tip, float Turned, float Moved, float Limit, float Stiff, float Damp);

    public float BreathSeconds { get; private init; } = 2.4f;
    public (int Channel, float Size)[] Breath { get; private init; } = [];
    public (float From, float To) BlinkPause { get; private init; } = (3, 5);
    public (short Eyes, float Seconds)[] Blink { get; private init; } = [];
    public int EyesSlot { get; private init; }
    public int MouthSlot { get; private init; }

    /// <summary>The eyes that can blink; the others are closed, laughing or asleep.</summary>
    public HashSet<short> OpenEyes { get; private init; } = [];
    public Follower[] Followers { get; private init; } = [];

    /// <summary>Mouths from the softest sound to the loudest.</summary>
    public short[] Mouths { get; private init; } = [];
    public float MouthsPerSecond { get; private init; } = 10;

    public static LifeSettings Read(LifeFile life, Rig rig) => new()
    {
        BreathSeconds = life.Breathe.Seconds,
        Breath = [.. (life.Breathe.Tracks ?? []).Select(t => (Channel.Find(rig, t.Key), t.Value)).Where(t => t.Item1 >= 0)],
        BlinkPause = life.Blink.Every ?? (3, 5),
        Blink = [.. (life.Blink.Steps ?? []).Select(s => (rig.FindPicture(s.Eyes), s.Seconds)).Where(s => s.Item1 >= 0)],
        OpenEyes = [.. (life.Blink.Open ?? []).Select(rig.FindPicture)],
        EyesSlot = rig.FindSlot("eyes"),
        MouthSlot = rig.FindSlot("mouth"),
        Followers = [.. life.Follow.Where(f => rig.HasBone(f.Key)).Select(f => ReadFollower(rig.FindBone(f.Key), f.Value, life.Own.GetValueOrDefault(rig.Name)?.GetValueOrDefault(f.Key)))],
        Mouths = [.. (life.Talk.Mouths ?? []).Select(rig.FindPicture).Where(m => m >= 0)],
        MouthsPerSecond = life.Talk.Rate,
    };

    /// <param name="own">Numbers of this one character.</param>
    static Follower ReadFollower(int bone, LifeFile.FollowerLine all, LifeFile.FollowerLine? own)
    {
        return new(bone, own?.Tip ?? all.Tip ?? default, Number(f => f.Turned), Number(f => f.Moved), Number(f => f.Limit), Number(f => f.Stiff), Number(f => f.Damp));

        float Number(Func<LifeFile.FollowerLine, float?> which) => (own == null ? null : which(own)) ?? which(all) ?? 0;
    }
}
