using System.Numerics;

namespace Pemko.Engine.Effects;

/// <summary>What a file of effects holds.</summary>
sealed record EffectFile
{
    /// <summary>Colours that are often used together, by name.</summary>
    public Dictionary<string, string[]> Palettes { get; init; } = [];

    /// <summary>Lines of points about 1 from the middle, into which specks can fly.</summary>
    public Dictionary<string, Vector2[]> Figures { get; init; } = [];

    public Dictionary<string, EffectPart[]> Effects { get; init; } = [];
}
