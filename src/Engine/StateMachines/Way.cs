namespace Pemko.Engine.StateMachines;

/// <summary>A way from one state to another, open while its condition holds.</summary>
public sealed record Way(Condition When, string To);
