using Pemko.Engine.Motion;
using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.Skeletons;

/// <summary>Makes a clip from what its file says.</summary>
static class ClipReader
{
    const int MostTimes = 100;

    public static ClipDraft Read(DataNode node, Func<string, ClipDraft> find)
    {
        if (node.IsText) return find(node.Text);
        var file = node.As<ClipFile>();
        try
        {
            var clip = file.Clip != null ? find(file.Clip)
                : file.Tracks != null ? new ClipDraft { Length = file.Length, Tracks = file.Tracks.ToDictionary(t => t.Key, t => Keys(t.Value)) }
                : file.Sequence.Select(part => Read(part, find)).Aggregate(ClipEdits.Then);
            return Describe(Change(clip, file), file);
        }
        catch (Exception error) when (error is FormatException and not DataException or InvalidOperationException) { throw node.Error(error.Message); }
    }

    /// <summary>The changes, in the order in which they build on each other.</summary>
    static ClipDraft Change(ClipDraft clip, ClipFile file)
    {
        if (file.Cut is { } cut) clip = clip.Cut(cut.From, cut.To);
        if (file.Mirror) clip = clip.Mirrored();
        if (file.Times > MostTimes) throw new FormatException($"a clip can be repeated {MostTimes} times, not {file.Times}; let it loop");
        if (file.Times > 1) clip = Enumerable.Repeat(clip, file.Times).Aggregate(ClipEdits.Then);
        if (file.Speed > 0) clip = clip.Stretched(clip.Length / file.Speed);
        if (file.Tracks == null && file.Length > 0) clip = clip.Stretched(file.Length);
        foreach (var (slot, picture) in file.Show) clip = clip.Showing(slot, picture);
        foreach (var (track, number) in file.Add) clip = clip.Adding(track, number);
        return clip;
    }

    static ClipDraft Describe(ClipDraft clip, ClipFile file) => clip with
    {
        Events = file.Events ?? clip.Events,
        Talk = file.Talk ?? clip.Talk,
        Loops = file.Loop ?? clip.Loops,
        After = file.After ?? clip.After,
        Before = file.Before ?? clip.Before,
        Why = file.Why ?? clip.Why,
        For = file.For ?? clip.For,
    };

    static ClipDraft.Key[] Keys(DataNode[] track) => Array.ConvertAll(track, static key => key.Items switch
    {
        [var time, var value] => Key(time, value, Ease.SineInOut),
        [var time, var value, var ease] => Key(time, value, Eases.TryParse(ease.Text, out var found) ? found : throw ease.Error($"there is no ease \"{ease.Text}\"")),
        _ => throw key.Error("a key is written [seconds, number or picture, \"ease\"]"),
    });

    static ClipDraft.Key Key(DataNode time, DataNode value, Ease ease) => value.IsText ? new(time.Number, 0, value.Text, ease) : new(time.Number, value.Number, Ease: ease);
}
