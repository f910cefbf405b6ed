using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>What an object's own line says: its rectangle, tag, and whether it shows.</summary>
sealed class RectangleSettings
{
    static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> anchors = Anchors();

    Vector2 min = new(.5f), max = new(.5f), pivot = new(.5f), at, size, scale = Vector2.One;
    float[]? offsets;
    float turn, depth;
    string tag = "";

    internal bool IsHidden { get; private set; }

    /// <summary>Of its picture.</summary>
    internal bool PivotsOnJoint { get; private set; }

    internal void Read(string name, string value)
    {
        switch (name)
        {
            case "at": (at, offsets) = (ValueReader.Vector(value), null); break;
            case "size": (size, offsets) = (ValueReader.Vector(value), null); break;
            case "anchor": (min, max) = Anchor(value); break;
            case "pivot": (PivotsOnJoint, pivot) = value == "joint" ? (true, pivot) : (false, ValueReader.Vector(value)); break;
            case "scale": scale = ValueReader.Vector(value); break;
            case "turn": turn = ValueReader.Numbers(value)[0]; break;
            case "depth": depth = ValueReader.Numbers(value)[0]; break;
            case "tag": tag = Words.Unquote(value); break;
            case "offsets": offsets = ValueReader.Numbers(value) is { Length: 4 } four ? four : throw new FormatException("offsets wants left,bottom,right,top"); break;
            default: throw new FormatException($"an object has no \"{name}\"; there are at size anchor pivot scale turn offsets tag depth hidden shown stretch");
        }
    }

    internal void ReadFlag(string name)
    {
        if (name == "stretch") (min, max) = anchors[name];
        else IsHidden = name == "hidden" || (name == "shown" ? false : throw new FormatException($"{name} means nothing here; there are hidden, shown and stretch"));
    }

    internal void Apply(SceneObject o)
    {
        (o.AnchorMin, o.AnchorMax, o.Pivot, o.Scale, o.Rotation) = (min, max, pivot, scale, turn);
        (o.Depth, o.Tag) = (depth, tag);
        if (offsets is [var left, var bottom, var right, var top]) (o.OffsetMin, o.OffsetMax) = (new(left, bottom), new(-right, -top));
        else (o.SizeDelta, o.AnchoredPosition) = (size, at);
    }

    static (Vector2, Vector2) Anchor(string value)
    {
        if (anchors.TryGetValue(value, out var known)) return known;
        if (!value.Contains(',')) throw new FormatException($"{value} is no anchor; there are {string.Join(", ", anchors.Keys)} and left,bottom,right,top");
        var n = ValueReader.Numbers(value);
        return n.Length == 4 ? (new(n[0], n[1]), new(n[2], n[3])) : throw new FormatException("an anchor in numbers wants left,bottom,right,top, each from 0 to 1");
    }

    static Dictionary<string, (Vector2, Vector2)> Anchors()
    {
        (string Name, float Min, float Max)[] across = [("left", 0, 0), ("", .5f, .5f), ("right", 1, 1)], up = [("bottom", 0, 0), ("", .5f, .5f), ("top", 1, 1)];
        var all = new Dictionary<string, (Vector2, Vector2)> { ["stretch"] = (Vector2.Zero, Vector2.One), ["middle"] = (new(.5f), new(.5f)), ["stretch-x"] = (new(0, .5f), new(1, .5f)), ["stretch-y"] = (new(.5f, 0), new(.5f, 1)) };
        foreach (var (x, xMin, xMax) in across)
        {
            if (x != "") all["stretch-" + x] = (new(xMin, 0), new(xMax, 1));
            foreach (var (y, yMin, yMax) in up)
                if (x + y != "") all[x == "" ? y : y == "" ? x : $"{x}-{y}"] = (new(xMin, yMin), new(xMax, yMax));
        }
        foreach (var (y, yMin, yMax) in up)
            if (y != "") all["stretch-" + y] = (new(0, yMin), new(1, yMax));
        return all;
    }
}
