namespace Pemko.Game.Modes.Making.Juice;

/// <summary>A row of the table "Juices": the fruits of a colour with their names in the voice packs, and the colours of its juice.</summary>
sealed record JuiceRow(Dictionary<string, string> Fruits, Color Juice, Color Shade);
