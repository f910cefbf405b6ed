namespace Pemko.Game.Modes.Balloon;

/// <summary>What belongs to the picture of a balloon: see <c>DataFiles/Balloons.json</c>.</summary>
/// <param name="Knot">The colour of its knot, below "balloons/knot".</param>
/// <param name="Blast">The effect when it pops.</param>
public sealed record BalloonLook(string Knot, string Blast);
