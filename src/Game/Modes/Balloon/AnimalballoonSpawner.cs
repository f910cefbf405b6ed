namespace Pemko.Game.Modes.Balloon;

/// <summary>Balloons shaped as animals. Their two sounds take turns, whichever is popped.</summary>
public sealed class AnimalballoonSpawner : BalloonSpawner;
