namespace Pemko.Game.Modes.Balloon;

/// <summary>What belongs to the picture of a balloon: see <c>DataFiles/Balloons.json</c>.</summary>
/// <param name="Knot">The colour of its knot, below "balloons/knot".</param>
/// <param name="Blast">The effect when it pops.</param>
/// <param name="Outline">Around the number that it carries, if it does.</param>
/// <param name="Laugh">The picture, and the way, in which a face laughs.</param>
public sealed record BalloonLook(string Knot, string Blast, Color Outline = default, string Laugh = "")
{
    /// <summary>All of them, by the names of the pictures.</summary>
    internal static IReadOnlyDictionary<string, BalloonLook> ReadAll(World world) => world.Resources.Json<Dictionary<string, BalloonLook>>("DataFiles/Balloons") ?? [];
}
