using Pemko.Engine.Motion;

namespace Pemko.Engine.Skeletons;

/// <summary>How clips are made from clips.</summary>
static class ClipEdits
{
    public static ClipDraft Stretched(this ClipDraft clip, float length)
    {
        float k = length / clip.Length;
        return clip with
        {
            Length = length,
            Tracks = clip.Tracks.ToDictionary(t => t.Key, t => Array.ConvertAll(t.Value, key => key with { Time = key.Time * k })),
            Events = Array.ConvertAll(clip.Events, e => (e.Time * k, e.Name)),
            Talk = Array.ConvertAll(clip.Talk, t => (t.From * k, t.To * k)),
        };
    }

    public static ClipDraft Mirrored(this ClipDraft clip) => clip with
    {
        IsMirrored = !clip.IsMirrored,
        // a tail that was turned to the left for a walk to the right is back on its own side
        Tracks = clip.Tracks.Where(t => t.Key is not ("tail.x" or "tail.sx")).ToDictionary(t => Mirroring.Other(t.Key), t => Array.ConvertAll(t.Value, key =>
            key.Text != null ? key with { Text = Mirroring.OtherPicture(key.Text) } : Mirroring.Negates(t.Key) ? key with { Value = -key.Value } : key)),
    };

    public static ClipDraft Cut(this ClipDraft clip, float from, float to) => clip with
    {
        Length = to - from,
        Loops = false,
        Tracks = clip.Tracks.ToDictionary(t => t.Key, t => clip.Part(t.Value, from, to)),
        Events = [.. clip.Events.Where(e => e.Time >= from && e.Time < to).Select(e => (e.Time - from, e.Name))],
        Talk = [.. clip.Talk.Where(t => t.To > from && t.From < to).Select(t => (Math.Max(0, t.From - from), Math.Min(to, t.To) - from))],
    };

    public static ClipDraft Then(this ClipDraft clip, ClipDraft next) => clip with
    {
        Length = clip.Length + next.Length,
        Loops = false,
        Before = next.Before,
        Tracks = clip.Tracks.Keys.Union(next.Tracks.Keys).ToDictionary(track => track, track => Join(track, clip, next)),
        Events = [.. clip.Events, .. next.Events.Select(e => (e.Time + clip.Length, e.Name))],
        Talk = [.. clip.Talk, .. next.Talk.Select(t => (t.From + clip.Length, t.To + clip.Length))],
    };

    /// <summary>Shows a picture for the whole clip.</summary>
    public static ClipDraft Showing(this ClipDraft clip, string slot, string picture) =>
        clip with { Tracks = new(clip.Tracks) { [slot] = [new(0, 0, picture)] } };

    /// <summary>Adds a number throughout.</summary>
    public static ClipDraft Adding(this ClipDraft clip, string track, float value)
    {
        var keys = clip.Tracks.GetValueOrDefault(track) ?? [new(0, ClipDraft.Rest(track))];
        return clip with { Tracks = new(clip.Tracks) { [track] = Array.ConvertAll(keys, key => key with { Value = key.Value + value }) } };
    }

    static ClipDraft.Key[] Join(string track, ClipDraft clip, ClipDraft next)
    {
        bool text = (clip.Tracks.GetValueOrDefault(track) ?? next.Tracks[track])[0].Text != null;
        var first = Whole(clip);
        var then = Array.ConvertAll(Whole(next), key => key with { Time = key.Time + clip.Length });
        if (!text) then[0] = then[0] with { Ease = Ease.Hold };
        return [.. first, .. then];

        ClipDraft.Key[] Whole(ClipDraft part) => part.Tracks.TryGetValue(track, out var keys) ? part.Part(keys, 0, part.Length)
            : [new(0, ClipDraft.Rest(track), text ? ClipDraft.Usual : null)];
    }

    /// <summary>The keys between two times, counted from the first; a way that is cut in two becomes short straight pieces.</summary>
    static ClipDraft.Key[] Part(this ClipDraft clip, ClipDraft.Key[] keys, float from, float to)
    {
        var part = keys.Where(k => k.Time >= from && k.Time <= to).ToList();
        if (keys[0].Text != null)
        {
            if (part.Count == 0 || part[0].Time > from) part.Insert(0, new(from, 0, keys.LastOrDefault(k => k.Time <= from).Text ?? ClipDraft.Usual));
        }
        else if (part.Count == 0) part.AddRange(Pieces(from, to));
        else
        {
            float first = part[0].Time, last = part[^1].Time;
            if (first > from) part = [.. Pieces(from, first), .. part.Skip(1)];
            if (last < to) part.AddRange(Pieces(last, to).Skip(1));
        }
        return [.. part.Select(k => k with { Time = k.Time - from })];

        IEnumerable<ClipDraft.Key> Pieces(float a, float b) => Enumerable.Range(0, 7).Select(i => a + (b - a) * i / 6)
            .Select(t => new ClipDraft.Key(t, clip.At(keys, Math.Min(t, clip.Length - .0001f)), Ease: Ease.Linear));
    }
}
