using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.StateMachines;

public sealed partial class StateMachine
{
    ClipWriter? writer;
    ClipState? state;
    string? next;
    double time;

    protected override void OnEnabled()
    {
        Restart();
        World.StateMachines.Add(this);
    }

    protected override void OnDisabled()
    {
        World.StateMachines.Remove(this);
        if (!Object.ActiveInScene) parameters.Clear();      // shown again, it begins afresh
    }

    protected internal override void OnCopied(Component original)
    {
        var machine = (StateMachine)original;
        foreach (var (name, value) in machine.parameters) parameters[name] = value;
        machine.writer?.PutToRest(Object);
    }

    internal void Update()
    {
        if (Data == null) return;
        next ??= WayOut(Data.Any) ?? WayOut((state ?? Data.Start).Ways) ?? (state == null ? Data.Start.Name : null);
        if (next != null) Enter(next, 0);
        else Advance(World.Clock.Delta * Speed * state!.Speed);
    }

    void Restart() => (state, next) = (null, null);

    void Enter(string name, double at)
    {
        (state, next, time) = (Data!.States[name], null, 0);
        (writer ??= new(Object)).Take(state);
        Tell(-1, at);
        time = at;
        writer.Show((float)at);
    }

    void Advance(double seconds)
    {
        double to = time + seconds, length = state!.Length;
        if (to < length - GameClock.Tolerance)
        {
            Reach(to);
            return;
        }
        if (time < length) Reach(length);
        if (!IsRunning || next != null) return;
        if (WayOut(state.Then) is { } way) Enter(way, Math.Max(0, to - length));
        else if (state.Loop)
        {
            time = -1;              // what happens at 0 happens in every pass
            Reach((to - length) % length);
        }
    }

    void Reach(double to)
    {
        double from = time;
        time = to;
        writer!.Show((float)to);
        Tell(from, to);
    }

    string? WayOut(IReadOnlyList<Way> ways)
    {
        foreach (var way in ways)
        {
            if (!way.When.Holds(parameters.GetValueOrDefault(way.When.Parameter))) continue;
            if (way.When.IsSwitch && !Data!.Flags.Contains(way.When.Parameter)) parameters[way.When.Parameter] = 0;
            else if (ways == Data!.Any && way.To == state?.Name) continue;      // a flag that stays set would begin the state anew in every frame
            return way.To;
        }
        return null;
    }

    void Tell(double after, double until)
    {
        foreach (var moment in state!.Events)
            if (moment.Time > after + GameClock.Tolerance && moment.Time <= until + GameClock.Tolerance && IsRunning) moment.Call(Object);
    }
}
