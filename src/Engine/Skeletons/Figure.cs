using System.Numerics;
using Pemko.Engine.Sound;
using Pemko.Engine.Time;

namespace Pemko.Engine.Skeletons;

/// <summary>One character on screen: the pose of its animations, smoothed where one takes over from another, and what it does by itself.</summary>
sealed class Figure(Rig rig, Random random)
{
    /// <summary>One that hasn't been seen for this long begins afresh.</summary>
    public const float Forgotten = .3f;

    readonly Pose played = new(rig), seen = new(rig);       // of the animations; with all that is added to it
    readonly Takeover takeover = new(rig);
    readonly Life life = new(rig, random);
    readonly Gaze gaze = new(rig);
    readonly short[] usual = [.. rig.RestPictures];
    int changes;
    double posedAt = double.NegativeInfinity;

    public Rig Rig => rig;
    public Pose Pose => seen;
    public Joints Joints { get; } = new(rig);

    /// <summary>What is drawn of it.</summary>
    public Stance Stance { get; } = new(rig);

    /// <summary>What it looks at, in its own units.</summary>
    public Vector2? LooksAt { get; set; }

    public void Wear(string skin)
    {
        var worn = (short[])rig.RestPictures.Clone();
        foreach (var (slot, picture) in rig.Skins.GetValueOrDefault(skin) ?? []) worn[slot] = picture;
        for (int i = 0; i < usual.Length; i++)
        {
            if (played.Pictures[i] == usual[i]) played.Pictures[i] = worn[i];       // also while nothing plays
            usual[i] = worn[i];
        }
    }

    /// <param name="shown">Pictures that the game has put into slots; none where the animation decides.</param>
    /// <param name="carried">How far the whole character was moved since the last call, in its own units.</param>
    public void Update(Playback playback, double now, short?[] shown, Vector2 carried, ILoudness? voice, bool sharesVoice)
    {
        float seconds = (float)Math.Min(now - posedAt, Forgotten);
        if (changes != playback.Changes && seconds < Forgotten)
        {
            takeover.Remember(played);
            Play(playback, seconds);
            takeover.Begin(played, now);
        }
        (changes, posedAt) = (playback.Changes, now);
        if (Play(playback)) takeover.Smooth(played, now);

        seen.Take(played);
        for (int i = 0; i < shown.Length; i++) seen.Pictures[i] = shown[i] ?? seen.Pictures[i];
        gaze.Add(seen, Joints, LooksAt, seconds);
        bool speaks = Speaks(playback);
        life.Add(seen, Joints, seconds * Math.Min(1, playback.TimeScale), carried, sharesVoice && !speaks ? null : voice, speaks);
        Joints.Place(seen);
    }

    /// <param name="age">Animations that are no older are taken at their first moment.</param>
    /// <returns>False: nothing plays, so the pose stays.</returns>
    bool Play(Playback playback, double age = -1)
    {
        bool any = false;
        for (int i = 0; i < playback.Tracks.Count; i++)
        {
            if (playback.Tracks[i] is not { } entry) continue;
            if (!any) played.Rest(usual);
            any = true;
            entry.Clip?.Apply(played, entry.Age <= age + GameClock.Tolerance ? 0 : (float)entry.Time);
        }
        return any;
    }

    static bool Speaks(Playback playback)
    {
        if (playback.Tracks[0] is not { Clip: { } clip } entry) return false;
        foreach (var (from, to) in clip.Talk)
            if (entry.Time >= from && entry.Time < to) return true;
        return false;
    }
}
