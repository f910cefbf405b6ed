using Pemko.Engine.Motion;
using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.StateMachines;

/// <summary>Reads a state machine from its file and refuses whatever could not work, with the line in which it stands.</summary>
static class StateMachineReader
{
    public static StateMachineData Read(DataNode file)
    {
        file.AllowOnly("start", "flags", "any", "states");
        var nodes = file.Need("states").Fields;
        if (nodes.Count == 0) throw file.Error("a state machine needs at least one state");
        var states = nodes.ToDictionary(field => field.Key, field => State(field.Key, field.Value, file.Need("states")));
        string start = file["start"]?.Text ?? nodes[0].Key;
        return new(
            states.GetValueOrDefault(start) ?? throw file["start"]!.Error($"there is no state \"{start}\""), states,
            (file["flags"]?.Items ?? []).Select(flag => flag.Text).ToHashSet(), Ways(file["any"], file.Need("states")));
    }

    static ClipState State(string name, DataNode node, DataNode all)
    {
        node.AllowOnly("length", "loop", "speed", "tracks", "events", "on", "then");
        var tracks = (node["tracks"]?.Fields ?? []).Select(field => Track(field.Key, field.Value)).ToArray();
        var events = (node["events"]?.Items ?? []).Select(Event).OrderBy(e => e.Time).ToArray();
        float length = node["length"]?.Number ?? tracks.Select(t => t.Length).Concat(events.Select(e => e.Time)).DefaultIfEmpty().Max();
        bool loop = node["loop"]?.YesNo ?? false;
        if (loop && length <= 0) throw node.Error($"\"{name}\" can't loop without a length");
        return new(name, length, loop, node["speed"]?.Number ?? 1, tracks, events, Ways(node["on"], all), Ways(node["then"], all));
    }

    /// <summary>Conditions and where they lead; a plain name leads there without one.</summary>
    static Way[] Ways(DataNode? node, DataNode states)
    {
        if (node == null) return [];
        if (node.IsText) return [new(Condition.Always, Target(node))];
        return [.. node.Fields.Select(field => new Way(When(field.Key, field.Value), Target(field.Value)))];

        string Target(DataNode name) => states[name.Text] != null ? name.Text : throw name.Error($"there is no state \"{name.Text}\"");
    }

    static Condition When(string text, DataNode node)
    {
        try { return Condition.Parse(text); }
        catch (FormatException error) { throw node.Error(error.Message); }
    }

    static ClipEvent Event(DataNode node) => node.Items switch
    {
        [var time, var method] => new(time.Number, method.Text),
        [var time, var method, var text] => new(time.Number, method.Text, text.Text),
        _ => throw node.Error("an event is written [seconds, \"Method\"] or [seconds, \"Method\", \"text\"]"),
    };

    static Track Track(string name, DataNode node)
    {
        int dot = AnimatedProperty.PropertyStart(name);
        var (path, property) = (name[..Math.Max(0, dot - 1)], name[dot..]);
        if (!AnimatedProperty.IsKnown(property)) throw node.Error($"\"{property}\" can't be animated; known are {AnimatedProperty.Known}");
        var keys = node.IsList ? node.Items : throw node.Error("a track is a list of keys: [[seconds, value], [seconds, value, \"ease\"]]");
        try
        {
            return property == AnimatedProperty.Sprite ? new(path, property, null, [.. keys.Select(TextKey)]) : new(path, property, new([.. keys.Select(Key)]));
        }
        catch (ArgumentException error) { throw node.Error(error.Message); }
    }

    static (float, string) TextKey(DataNode key) => key.Items is [var time, var text] ? (time.Number, text.Text) : throw key.Error("a picture's key is written [seconds, \"name\"]");

    static CurveKey Key(DataNode key) => key.Items switch
    {
        [var time, { IsYesNo: true } yes] => new(time.Number, yes.YesNo ? 1 : 0, Ease.Hold),
        [var time, var value] => new(time.Number, value.Number),
        [var time, var value, var ease] => new(time.Number, value.Number, Eases.TryParse(ease.Text, out var found) ? found : throw ease.Error($"{ease} is no ease")),
        _ => throw key.Error("a key is written [seconds, value] or [seconds, value, \"ease\"]"),
    };
}
