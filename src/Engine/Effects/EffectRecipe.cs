namespace Pemko.Engine.Effects;

/// <summary>An effect as its author wrote it; any number of copies may fly at once.</summary>
/// <param name="Shapes">The pictures that fly, each with the largest width at which it does.</param>
sealed record EffectRecipe(string Name, Crowd[] Crowds, IReadOnlyList<(string Picture, float Width)> Shapes);
