using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Data;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Effects;

/// <summary>All effects of the folder "Effects", by name.</summary>
sealed class EffectBook
{
    /// <summary>A chain of effects that comes back to itself would never end.</summary>
    const int LongestChain = 4;

    readonly Dictionary<string, EffectPart[]> effects = [];
    readonly Dictionary<string, string[]> palettes = [];
    readonly Dictionary<string, Vector2[]> figures = [];
    readonly Dictionary<string, EffectRecipe?> recipes = [];

    readonly Log log;

    public EffectBook(World world)
    {
        log = world.Log;
        var files = world.Resources;
        foreach (var file in files.In("Effects").Where(name => name.EndsWith(".json", StringComparison.Ordinal)))
        {
            using var stream = files.Open(file);
            try { Read(file, stream!); }
            catch (FormatException error) { log.Error(error.Message); }
        }
    }

    public IEnumerable<string> Names => effects.Keys;

    /// <summary>None, and a line in the log, when there is no such effect or it can't fly.</summary>
    public EffectRecipe? Find(string name)
    {
        if (recipes.TryGetValue(name, out var recipe)) return recipe;
        try
        {
            var shapes = new List<(string Picture, float Width)>();
            recipe = new(name, Crowds(name, shapes, 0), shapes);
        }
        catch (FormatException error) { log.Error($"The effect \"{name}\" is left out: {error.Message}"); }
        return recipes[name] = recipe;
    }

    void Read(string file, Stream stream)
    {
        try
        {
            var read = DataFile.Read(file, stream).As<EffectFile>();
            foreach (var (name, colors) in read.Palettes) palettes.Add(name, colors);
            foreach (var (name, points) in read.Figures) figures.Add(name, points);
            foreach (var (name, parts) in read.Effects) effects.Add(name, parts);
        }
        catch (ArgumentException error) { throw new DataException(file, 1, error.Message); }
    }

    Crowd[] Crowds(string effect, List<(string Picture, float Width)> shapes, int depth)
    {
        if (depth > LongestChain) throw new FormatException($"the effect \"{effect}\" follows from itself");
        var parts = effects.GetValueOrDefault(effect) ?? throw new FormatException($"there is no effect \"{effect}\"");
        return [.. parts.Select(part => new Crowd(
            part, [.. part.Shape.Select(shape => ShapeOf(shape, part.Frame > 0 ? part.Frame * 3 : part.Size.Max() * (1 + part.Vary), shapes))],
            [.. part.Tint.SelectMany(tint => palettes.GetValueOrDefault(tint) ?? [tint]).Select(Color.Parse)],
            part.Figure == null ? null : figures.GetValueOrDefault(part.Figure) ?? throw new FormatException($"\"{effect}\" flies into the figure \"{part.Figure}\", which is unknown"),
            part.Then == null ? [] : Crowds(part.Then, shapes, depth + 1)))];
    }

    static int ShapeOf(string shape, float width, List<(string Picture, float Width)> shapes)
    {
        var picture = shape.Contains('/') ? shape : "effects/" + shape;
        int i = shapes.FindIndex(s => s.Picture == picture);
        if (i >= 0) shapes[i] = (picture, MathF.Max(width, shapes[i].Width));
        else shapes.Add((picture, width));
        return i >= 0 ? i : shapes.Count - 1;
    }
}
