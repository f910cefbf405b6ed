using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Pemko.Engine.Resources.Data;

namespace Pemko.Workshop.Places;

/// <summary>
/// Writes the motions of a thing as a state machine that begins in "Rest", where all parts are as they were drawn, or in what the thing always does. Each can be
/// played by its name, and asked for by a trigger of that name.
/// </summary>
sealed class ThingMotions(string pack)
{
    const string Rest = "Rest";

    static readonly JsonSerializerOptions plain = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string Write(Thing thing)
    {
        var states = new Dictionary<string, JsonObject> { [Rest] = new() { ["tracks"] = Resting(thing) } };
        foreach (var (name, motion) in thing.Motions!) states[name] = State(thing, motion);
        var text = new StringBuilder("{\n");
        if (thing.Always != null) text.Append($"  \"start\": {Text(thing.Always)},\n");
        text.Append($"  \"any\": {{{string.Join(", ", thing.Motions.Keys.Select(name => $"{Text(name)}: {Text(name)}"))}}},\n  \"states\": {{\n");
        text.AppendJoin(",\n", states.Select(state => $"    {Text(state.Key)}: {Text(state.Value)}")).Append("\n  }\n}\n");
        return text.ToString();
    }

    static string Text(JsonNode node) => node.ToJsonString(plain).Replace("\":", "\": ").Replace(",", ", ");

    JsonObject State(Thing thing, Motion motion)
    {
        var state = new JsonObject { ["length"] = Rounded(motion.Length) };
        if (motion.Loop) state["loop"] = true;
        var tracks = new JsonObject();
        foreach (var (name, keys) in motion.Tracks) AddTracks(tracks, thing, name, keys);
        state["tracks"] = tracks;
        if (motion.Events != null) state["events"] = new JsonArray([.. motion.Events.Select(JsonNode? (e) => new JsonArray(Rounded(e.Items[0].Number), e.Items[1].Text))]);
        if (!motion.Loop && thing.Always != null) state["then"] = thing.Always;
        return state;
    }

    void AddTracks(JsonObject tracks, Thing thing, string name, DataNode keys)
    {
        var part = PartOf(thing, name);
        var path = PathOf(thing, part);
        if (name != part.Name)
        {
            var (property, sign) = Property(name[(part.Name.Length + 1)..]);
            tracks[$"{path}.{property}"] = Keys(keys, key => Rounded(sign * key.Number));
            return;
        }
        if (HidesSomewhere(thing, part)) tracks[path + ".active"] = Keys(keys, static key => key.Text != "");
        if (ChangesSomewhere(thing, part)) tracks[path + ".sprite"] = new JsonArray([.. keys.Items.Where(key => key.Items[1].Text != "")
            .Select(JsonNode? (key) => new JsonArray(Rounded(key.Items[0].Number), PictureOf(part, key.Items[1].Text)))]);
    }

    /// <summary>All that any of the motions changes, as it was drawn.</summary>
    JsonObject Resting(Thing thing)
    {
        var tracks = new JsonObject();
        foreach (var name in thing.Motions!.Values.SelectMany(motion => motion.Tracks.Keys).Distinct())
        {
            var part = PartOf(thing, name);
            var path = PathOf(thing, part);
            if (name != part.Name) tracks[$"{path}.{Property(name[(part.Name.Length + 1)..]).Name}"] = At0(name[^1] is 'r' or 'x' or 'y' && !name.Contains(".s") ? 0 : 1);
            else
            {
                if (HidesSomewhere(thing, part)) tracks[path + ".active"] = At0(!part.Hidden);
                if (ChangesSomewhere(thing, part)) tracks[path + ".sprite"] = At0(PictureOf(part, "usual"));
            }
        }
        return tracks;
    }

    static JsonArray At0(JsonNode value) => [new JsonArray(0, value)];

    static JsonArray Keys(DataNode keys, Func<DataNode, JsonNode> value) => new([.. keys.Items.Select(JsonNode? (key) =>
        key.Items is [var time, var to, var ease] ? new JsonArray(Rounded(time.Number), value(to), ease.Text) : new JsonArray(Rounded(key.Items[0].Number), value(key.Items[1])))]);

    static decimal Rounded(float number) => Math.Round((decimal)number, 3) / 1.000m;

    static (string Name, int Sign) Property(string drawn) => drawn switch
    {
        "x" => ("x", 1),
        "y" => ("y", -1),
        "r" => ("rotation", -1),
        "sx" => ("scale-x", 1),
        "sy" => ("scale-y", 1),
        "o" => ("opacity", 1),
        _ => throw new FormatException($"a motion changes \"{drawn}\" of a part"),
    };

    static Part PartOf(Thing thing, string track) =>
        thing.Parts.Where(part => track == part.Name || track.StartsWith(part.Name + ".", StringComparison.Ordinal)).MaxBy(part => part.Name.Length)
        ?? throw new FormatException($"a motion moves {track}, which is no part");

    static string PathOf(Thing thing, Part part) => part.On == null ? part.Name : $"{PathOf(thing, thing.Parts.Single(p => p.Name == part.On))}/{part.Name}";

    static bool HidesSomewhere(Thing thing, Part part) => part.Hidden || Shown(thing, part).Contains("");

    static bool ChangesSomewhere(Thing thing, Part part) => Shown(thing, part).Except(["", "usual"]).Any();

    static IEnumerable<string> Shown(Thing thing, Part part) =>
        thing.Motions!.Values.Where(motion => motion.Tracks.ContainsKey(part.Name)).SelectMany(motion => motion.Tracks[part.Name].Items).Select(key => key.Items[1].Text);

    string PictureOf(Part part, string shown)
    {
        var own = part.Picture!;
        return $"{pack}/{(shown == "usual" ? own : shown.Contains('/') ? shown : own[..(own.LastIndexOf('/') + 1)] + shown)}";
    }
}
