using System.Numerics;

namespace Pemko.Game.Modes.Balloon.PopIt;

/// <summary>A bubble of a pop-it board.</summary>
/// <param name="Name">Holds the word for its colour.</param>
/// <param name="At">From the middle of the board, y upwards.</param>
public sealed record BubblePlace(string Name, Vector2 At);
