namespace Pemko.Workshop;

/// <summary>A text of the game that names an animation, a text, a voice, or nothing at all.</summary>
/// <param name="Place">File and line.</param>
/// <param name="Call">The method that gets it first, or the property that takes it; empty when it stands elsewhere.</param>
/// <param name="Rig">The character that is asked; empty when only the running game knows.</param>
/// <param name="IsPlayed">It stands in a call that plays an animation, so it can be nothing else.</param>
sealed record AskedName(string Place, string Text, string Call = "", string Rig = "", bool IsPlayed = false);
