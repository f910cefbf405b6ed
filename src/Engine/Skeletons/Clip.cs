using Pemko.Engine.Motion;

namespace Pemko.Engine.Skeletons;

/// <summary>A motion made ready for one rig: tracks with the places of their bones and pictures instead of names.</summary>
public sealed class Clip
{
    readonly record struct Curve(int Channel, int First, int Count);
    readonly record struct Change(int Slot, int First, int Count);      // slot -1: the drawing order

    readonly List<Curve> curves = [];
    readonly List<Change> changes = [];
    readonly float[] times, values, shownAt;
    readonly Ease[] eases;
    readonly short[] shown;
    readonly bool closes;       // the last key leads on to the first

    public string Name { get; }
    public float Length { get; }

    internal (float Time, string Name)[] Events { get; }

    /// <summary>The times at which he speaks, for when no voice can be heard.</summary>
    internal (float From, float To)[] Talk { get; }

    internal Clip(string name, ClipDraft draft, Rig rig)
    {
        (Name, Length, closes, Events, Talk) = (name, draft.Length, draft.Loops, [.. draft.Events.OrderBy(e => e.Time)], draft.Talk);
        List<ClipDraft.Key> numbers = [];
        List<(float, short)> pictures = [];
        foreach (var (track, keys) in draft.Tracks)
            if (keys[0].Text == null)
            {
                if (Channel.Find(rig, track) is >= 0 and var channel) { curves.Add(new(channel, numbers.Count, keys.Length)); numbers.AddRange(keys); }
            }
            else if ((track == "order" ? -1 : rig.FindSlot(track)) is var slot && (slot >= 0 || track == "order"))
            {
                changes.Add(new(slot, pictures.Count, keys.Length));
                pictures.AddRange(keys.Select(k => (k.Time, Shown(rig, slot, k.Text!))));
            }
        (times, values, eases) = ([.. numbers.Select(k => k.Time)], [.. numbers.Select(k => k.Value)], [.. numbers.Select(k => k.Ease)]);
        (shownAt, shown) = ([.. pictures.Select(p => p.Item1)], [.. pictures.Select(p => p.Item2)]);
    }

    static short Shown(Rig rig, int slot, string text) =>
        slot < 0 ? (short)(text == ClipDraft.Usual ? rig.RestOrder : rig.FindOrder(text))
        : text == ClipDraft.Usual ? Pose.Usual : rig.FindPicture(text);

    /// <summary>Writes what this clip moves; everything else in the pose stays as it is.</summary>
    internal void Apply(Pose pose, float time)
    {
        foreach (var curve in curves) pose.Numbers[curve.Channel] = Number(curve, time);
        foreach (var change in changes)
        {
            int last = Before(shownAt, change.First, change.Count, time);
            if (last < change.First) continue;
            if (change.Slot < 0) pose.Order = shown[last];
            else if (shown[last] != Pose.Usual) pose.Pictures[change.Slot] = shown[last];
        }
    }

    float Number(Curve curve, float time)
    {
        int first = curve.First, end = first + curve.Count, a = Before(times, first, curve.Count, time), b = a + 1;
        bool early = a < first, late = b == end;
        if ((early || late) && (!closes || curve.Count == 1)) return values[early ? first : end - 1];
        if (early) a = end - 1;
        if (late) b = first;
        float start = early ? times[a] - Length : times[a], stop = late ? times[b] + Length : times[b];
        if (stop <= start) return values[b];        // the last key lies on the seam, and so does the time
        return values[a] + (values[b] - values[a]) * eases[b].At((time - start) / (stop - start));
    }

    /// <summary>The last key that is not later than the time; one before the first when all are.</summary>
    static int Before(float[] times, int first, int count, float time)
    {
        int from = first, to = first + count;
        while (from < to)
        {
            int middle = (from + to) / 2;
            if (times[middle] <= time) from = middle + 1; else to = middle;
        }
        return from - 1;
    }
}
