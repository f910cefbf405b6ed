using Pemko.Engine.Resources;
using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>
/// Plays clips on its object and what lies below, and goes from state to state as its parameters allow. Switched on, it begins in its first state from
/// the start; switched off, it writes nothing and the pose of the moment stays. So does the last pose of a clip that has ended, until a way leads on.
/// </summary>
public sealed partial class StateMachine : Component
{
    readonly Dictionary<string, int> parameters = [];
    StateMachineData? data;

    /// <summary>Its file in the folder "Animations".</summary>
    [ResourceName("Animations")]
    public string? Clips
    {
        get;
        set
        {
            (field, data) = (value, null);
            Restart();
        }
    }

    public StateMachineData? Data
    {
        get => data ??= Clips == null ? null : World.StateMachines.Find(Clips);
        set
        {
            data = value;
            Restart();
        }
    }

    /// <summary>0 halts it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The present state, or the one in which it will begin.</summary>
    public string State => (state ?? Data?.Start)?.Name ?? "";

    /// <summary>Seconds that the clip of the present state lasts.</summary>
    public float StateLength => (state ?? Data?.Start) is { } now ? now.Length / now.Speed : 0;

    /// <summary>Stays set until a way out uses it.</summary>
    public void Trigger(string name) => Set(name, 1);

    public void ResetTrigger(string name) => Set(name, 0);

    public void Set(string name, bool value) => Set(name, value ? 1 : 0);

    public void Set(string name, int value)
    {
        if (Data?.Parameters.Contains(name) == false) World.Log.ErrorOnce($"{Object.Path}: its state machine asks for no \"{name}\"");
        parameters[name] = value;
    }

    /// <summary>Begins a state from its start, at the next update; without a name the present one.</summary>
    public void Play(string? name = null)
    {
        name ??= State;
        if (Data?.States.ContainsKey(name) == true) next = name;
        else World.Log.ErrorOnce($"{Object.Path}: its state machine has no state \"{name}\"");
    }

    /// <summary>Begins a state in this very moment, for what is looked at or copied before the next update.</summary>
    public void PlayAtOnce(string name)
    {
        if (Data?.States.ContainsKey(name) == true) Enter(name, 0);
        else Play(name);
    }
}
