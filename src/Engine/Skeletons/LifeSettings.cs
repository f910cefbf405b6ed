using System.Numerics;
using System.Text.Json;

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

    public static LifeSettings Read(JsonElement life, Rig rig)
    {
        var (breathe, blink, talk) = (life.Child("breathe"), life.Child("blink"), life.Child("talk"));
        var pause = blink.Items("every").Select(e => e.GetSingle()).ToArray();
        return new()
        {
            BreathSeconds = breathe.Number("seconds", 2.4f),
            Breath = [.. breathe.Members("tracks").Select(t => (Channel.Find(rig, t.Name), t.Value.GetSingle())).Where(t => t.Item1 >= 0)],
            BlinkPause = pause.Length == 2 ? (pause[0], pause[1]) : (3, 5),
            Blink = [.. blink.Items("steps").Select(s => (rig.FindPicture(s[0].GetString()!), s[1].GetSingle())).Where(s => s.Item1 >= 0)],
            OpenEyes = [.. blink.Items("open").Select(e => rig.FindPicture(e.GetString()!))],
            EyesSlot = rig.FindSlot("eyes"),
            MouthSlot = rig.FindSlot("mouth"),
            Followers = [.. life.Members("follow").Where(f => rig.HasBone(f.Name)).Select(f => ReadFollower(f, life.Child("own").Child(rig.Name).Child(f.Name), rig))],
            Mouths = [.. talk.Items("mouths").Select(m => rig.FindPicture(m.GetString()!)).Where(m => m >= 0)],
            MouthsPerSecond = talk.Number("rate", 10),
        };
    }

    /// <param name="own">Numbers of this one character, such as those of long ears.</param>
    static Follower ReadFollower(JsonProperty all, JsonElement own, Rig rig)
    {
        float Number(string name) => own.Number(name, all.Value.Number(name));
        var tip = own.Child("tip") is { ValueKind: JsonValueKind.Array } mine ? mine : all.Value.GetProperty("tip");
        return new(rig.FindBone(all.Name), tip.Point(), Number("turned"), Number("moved"), Number("limit"), Number("stiff"), Number("damp"));
    }
}
