namespace Pemko.Game.Catalogue.Tables;

/// <summary>Counts on when something in a pack is new. The workshop writes it, and knows a pack by a sum of its content.</summary>
sealed record PackVersion(int version, string content);
