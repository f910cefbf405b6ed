using System.Text.Json;
using Pemko.Engine.Motion;

namespace Pemko.Engine.Skeletons;

/// <summary>Reads a clip: its own tracks, or another clip or a row of them with changes.</summary>
static class ClipReader
{
    public static ClipDraft Read(JsonElement json, Func<string, ClipDraft> find)
    {
        if (json.ValueKind == JsonValueKind.String) return find(json.GetString()!);
        bool own = json.Child("tracks").ValueKind == JsonValueKind.Object;
        var clip = json.Text("clip") is { } name ? find(name)
            : own ? new ClipDraft { Length = json.Number("length"), Tracks = json.Members("tracks").ToDictionary(t => t.Name, t => Keys(t.Value)) }
            : json.Items("sequence").Select(part => Read(part, find)).Aggregate(ClipEdits.Then);
        return Describe(Change(clip, json, own), json);
    }

    /// <summary>The changes, in the order in which they build on each other.</summary>
    static ClipDraft Change(ClipDraft clip, JsonElement json, bool own)
    {
        if (json.Child("cut") is { ValueKind: JsonValueKind.Array } cut) clip = clip.Cut(cut[0].GetSingle(), cut[1].GetSingle());
        if (json.IsTrue("mirror")) clip = clip.Mirrored();
        if (json.Number("times") is > 1 and var times) clip = Enumerable.Repeat(clip, (int)times).Aggregate(ClipEdits.Then);
        if (json.Number("speed") is > 0 and var speed) clip = clip.Stretched(clip.Length / speed);
        if (!own && json.Number("length") is > 0 and var length) clip = clip.Stretched(length);
        foreach (var slot in json.Members("show")) clip = clip.Showing(slot.Name, slot.Value.GetString()!);
        foreach (var track in json.Members("add")) clip = clip.Adding(track.Name, track.Value.GetSingle());
        return clip;
    }

    static ClipDraft Describe(ClipDraft clip, JsonElement json) => clip with
    {
        Events = json.Child("events").ValueKind == JsonValueKind.Array ? [.. json.Items("events").Select(e => (e[0].GetSingle(), e[1].GetString()!))] : clip.Events,
        Talk = json.Child("talk").ValueKind == JsonValueKind.Array ? [.. json.Items("talk").Select(t => (t[0].GetSingle(), t[1].GetSingle()))] : clip.Talk,
        Loops = json.Child("loop").ValueKind is JsonValueKind.True or JsonValueKind.False ? json.IsTrue("loop") : clip.Loops,
        After = json.Text("after") ?? clip.After,
        Before = json.Text("before") ?? clip.Before,
        Why = json.Text("why") ?? clip.Why,
        For = json.Text("for") ?? clip.For,
    };

    static ClipDraft.Key[] Keys(JsonElement track) => [.. track.EnumerateArray().Select(key => new ClipDraft.Key(key[0].GetSingle(),
        key[1].ValueKind == JsonValueKind.Number ? key[1].GetSingle() : 0, key[1].ValueKind == JsonValueKind.String ? key[1].GetString() : null,
        key.GetArrayLength() > 2 ? EaseOf(key[2].GetString()) : Ease.SineInOut))];

    static Ease EaseOf(string? name) => Eases.TryParse(name, out var ease) ? ease : throw new FormatException($"there is no ease \"{name}\"");
}
