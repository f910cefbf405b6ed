namespace Pemko.Engine.Device;

/// <summary>Whether the game is steered by keys: as the machine has them, or set by hand.</summary>
public enum KeyboardUse { Automatic, On, Off }
