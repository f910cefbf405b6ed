using Pemko.Engine.Resources.Pictures;

namespace Pemko.Workshop.Places;

/// <param name="Pivot">Its joint, from the upper left corner.</param>
sealed record Drawn(float[] Pivot, float[] Size);

/// <summary>The pictures of a pack. Each tells its joint and its size itself: it counts from its joint.</summary>
sealed class DrawnPictures(string pack)
{
    readonly Dictionary<string, Drawn> known = [];

    public string Pack => pack;

    public Drawn this[string name] => known.TryGetValue(name, out var drawn) ? drawn : known[name] = Read(Path.Combine(Project.Content, "Packs", pack, "Texture", pack, name + ".svg"));

    static Drawn Read(string file)
    {
        using var stream = File.OpenRead(file);
        return SvgValues.Numbers(SvgElement.Read(stream)["viewBox"]) is [var left, var top, var width, var height] ? new([-left, -top], [width, height]) : throw new FormatException($"{file} has no viewBox");
    }
}
