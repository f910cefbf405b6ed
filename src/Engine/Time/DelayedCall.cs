using Pemko.Engine.Scene;

namespace Pemko.Engine.Time;

/// <summary>One pending call of a component's method, once or again and again.</summary>
sealed class DelayedCall(Calls calls, Component owner, Action method, double due, double every)
{
    internal Component Owner => owner;
    internal Action Method => method;
    internal double Due { get; private set; } = due;
    internal bool IsCancelled { get; set; }

    internal void Run(Agenda agenda)
    {
        if (IsCancelled || owner.Object.IsLeaving) return;
        if (every > 0)
        {
            Due += every;
            agenda.Add(this);
        }
        else calls.Forget(this);
        try { method(); }
        catch (Exception error) { owner.World.Log.Error($"{owner.Object.Path}: delayed call {method.Method.Name} failed: {error}"); }
    }
}
