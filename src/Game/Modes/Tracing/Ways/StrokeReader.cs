using System.Numerics;
using Pemko.Game.Catalogue.Jsondata;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>
/// Reads the strokes of a way from the layers of its layout: "start1.png", "part1-1.png", "part1-2.png", "end1.png" are the places that stroke 1 passes,
/// "box1-32.png" gives it a brush of 32, and "box0-32.png" one to all strokes without their own.
/// </summary>
static class StrokeReader
{
    /// <summary>The first word that a layer's name contains decides.</summary>
    static readonly string[] roles = ["start", "end", "box", "tap", "fixpart", "part"];

    public static IReadOnlyList<Stroke> Read(RootObject layout)
    {
        var strokes = new SortedDictionary<int, Stroke>();
        var brushes = new Dictionary<int, int>();
        foreach (var layer in layout.layers)
        {
            if (Array.Find(roles, layer.name.Contains) is not { } role) continue;
            if (role == "box") ReadBrush(layer.name, brushes);
            else Place(StrokeOf(layer.name, role), role, layer.CentreIn(layout.documentSize));
        }
        foreach (var stroke in strokes.Values)
            if (brushes.TryGetValue(stroke.Number, out int radius) || brushes.TryGetValue(0, out radius)) stroke.Radius = radius;
        return [.. strokes.Values.Where(stroke => stroke.Number > 0 && (stroke.Start ?? stroke.End ?? stroke.Tap) != null)];

        Stroke StrokeOf(string name, string role)
        {
            int number = (int)Number(name.Split('.', '-')[0].Replace(role, ""));
            return strokes.TryGetValue(number, out var known) ? known : strokes[number] = new(number);
        }
    }

    static void Place(Stroke stroke, string role, Vector2 at)
    {
        if (role == "start") stroke.Start = at;
        else if (role == "end") stroke.End = at;
        else if (role == "tap") stroke.Tap = at;
        else (role == "part" ? stroke.Parts : stroke.FixedDots).Add(at);
    }

    static void ReadBrush(string name, Dictionary<int, int> brushes)
    {
        if (name.Split('.')[0].Split('-') is not [var stroke, var size, ..]) return;
        brushes.TryAdd((int)Number(stroke.Replace("box", "")), (int)(Number(size) * .75f));
    }

    static float Number(string text) => float.TryParse(text, out float number) ? number : 0;
}
