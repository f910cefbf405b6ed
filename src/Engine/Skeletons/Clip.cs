namespace Pemko.Engine.Skeletons;

/// <summary>A motion made ready for one rig: tracks with the places of their bones and pictures instead of names.</summary>
public sealed class Clip
{
    readonly ClipDraft draft;
    readonly List<(int Channel, ClipDraft.Key[] Keys)> curves = [];
    readonly List<(int Slot, (float Time, short Shown)[] Keys)> changes = [];       // slot -1: the drawing order

    public string Name { get; }
    public float Length => draft.Length;

    internal (float Time, string Name)[] Events { get; }

    /// <summary>The times at which he speaks, for when no voice can be heard.</summary>
    internal (float From, float To)[] Talk => draft.Talk;

    internal Clip(string name, ClipDraft draft, Rig rig)
    {
        (Name, this.draft, Events) = (name, draft, [.. draft.Events.OrderBy(e => e.Time)]);
        foreach (var (track, keys) in draft.Tracks)
            if (keys[0].Text == null)
            {
                if (Channel.Find(rig, track) is >= 0 and var channel) curves.Add((channel, keys));
            }
            else if ((track == "order" ? -1 : rig.FindSlot(track)) is var slot && (slot >= 0 || track == "order"))
                changes.Add((slot, Array.ConvertAll(keys, k => (k.Time, Shown(rig, slot, k.Text!)))));
    }

    static short Shown(Rig rig, int slot, string text) =>
        slot < 0 ? (short)(text == ClipDraft.Usual ? rig.RestOrder : rig.FindOrder(text))
        : text == ClipDraft.Usual ? Pose.Usual : rig.FindPicture(text);

    /// <summary>Writes what this clip moves; everything else in the pose stays as it is.</summary>
    internal void Apply(Pose pose, float time)
    {
        foreach (var (channel, keys) in curves) pose.Numbers[channel] = draft.At(keys, time);
        foreach (var (slot, keys) in changes)
        {
            int next = 0;
            while (next < keys.Length && keys[next].Time <= time) next++;
            if (next == 0) continue;
            short shown = keys[next - 1].Shown;
            if (slot < 0) pose.Order = shown;
            else if (shown != Pose.Usual) pose.Pictures[slot] = shown;
        }
    }
}
