namespace Pemko.Workshop.Skeletons;

/// <summary>A text of the game that names an animation or one of its events, or may do so.</summary>
/// <param name="Place">File and line.</param>
/// <param name="Rig">The character that is asked; empty when only the running game knows.</param>
/// <param name="IsPlayed">It stands in a call that plays it, so it can be nothing else.</param>
sealed record AskedName(string Place, string Text, string Rig, bool IsPlayed);
