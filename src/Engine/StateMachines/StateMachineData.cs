namespace Pemko.Engine.StateMachines;

/// <summary>What a state machine can do, as its author wrote it; any number of objects may share it.</summary>
/// <param name="Start">The state in which the machine begins.</param>
/// <param name="Flags">Parameters that keep their value when a way out used them; all others count as triggers or numbers.</param>
/// <param name="Any">Ways out of every state.</param>
public sealed record StateMachineData(ClipState Start, IReadOnlyDictionary<string, ClipState> States, IReadOnlySet<string> Flags, IReadOnlyList<Way> Any)
{
    /// <summary>All parameters that some way asks for.</summary>
    public IReadOnlySet<string> Parameters { get; } = States.Values
        .SelectMany(state => state.Ways.Concat(state.Then)).Concat(Any).Select(way => way.When.Parameter).Concat(Flags).ToHashSet();
}
