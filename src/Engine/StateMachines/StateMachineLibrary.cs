using Pemko.Engine.Resources.Data;
using Pemko.Engine.Scene;

namespace Pemko.Engine.StateMachines;

/// <summary>Reads the state machines of the folder "Animations", each once, and updates those that run.</summary>
public sealed class StateMachineLibrary
{
    readonly World world;
    readonly Dictionary<string, StateMachineData?> known = [];
    readonly Roster<StateMachine> running = new();

    internal StateMachineLibrary(World world)
    {
        this.world = world;
        world.AddStep(FramePhase.StateMachines, () => running.Tell(static machine => machine.Try(static m => ((StateMachine)m).Update())));
    }

    /// <summary>None, and a line in the log that names the fault, when it is missing or can't work.</summary>
    public StateMachineData? Find(string name)
    {
        if (!known.TryGetValue(name, out var data)) known[name] = data = Read($"Animations/{name}.json");
        return data;
    }

    internal void Add(StateMachine machine) => running.Add(machine);

    internal void Remove(StateMachine machine) => running.Remove(machine);

    StateMachineData? Read(string file)
    {
        using var stream = world.Resources.Open(file);
        if (stream == null) return null;
        try { return StateMachineReader.Read(DataFile.Read(file, stream)); }
        catch (DataException error)
        {
            world.Log.Error(error.Message);
            return null;
        }
    }
}
