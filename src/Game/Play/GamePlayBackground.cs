namespace Pemko.Game.Play;

/// <summary>The landscape behind the activities.</summary>
public sealed class GamePlayBackground : Component;
