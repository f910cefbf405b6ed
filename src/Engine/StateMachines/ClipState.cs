namespace Pemko.Engine.StateMachines;

/// <summary>A state and the clip that plays in it.</summary>
/// <param name="Length">Seconds of the clip at speed 1.</param>
/// <param name="Ways">Ways out at any time.</param>
/// <param name="Then">Ways out when the clip has come to its end, or at the end of each pass of a loop. Without any, the last pose stays.</param>
public sealed record ClipState(
    string Name, float Length, bool Loop, float Speed,
    IReadOnlyList<Track> Tracks, IReadOnlyList<ClipEvent> Events, IReadOnlyList<Way> Ways, IReadOnlyList<Way> Then);

/// <summary>A way from one state to another, open while its condition holds.</summary>
public sealed record Way(Condition When, string To);
