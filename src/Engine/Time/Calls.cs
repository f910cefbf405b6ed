using Pemko.Engine.Scene;

namespace Pemko.Engine.Time;

/// <summary>
/// Calls of a component's method after some game time. The component and the method are the identity of a call, so anyone who can name the
/// method can schedule it, ask for it and cancel it. Several calls of one method may be pending; only a cancel, which removes them all, or the
/// end of the component ends them. Hiding the object does not.
/// </summary>
public sealed class Calls
{
    readonly GameClock clock;
    readonly Agenda agenda;
    readonly List<DelayedCall> pending = [];

    internal Calls(GameClock clock, Agenda agenda) => (this.clock, this.agenda) = (clock, agenda);

    public void After(float seconds, Action method) => Add(method, seconds, 0);

    public void Repeat(float first, float every, Action method) =>
        Add(method, first, every > 0 && float.IsFinite(every) ? every : throw new ArgumentOutOfRangeException(nameof(every), every, "must be longer than 0 seconds"));

    public void Cancel(Action method)
    {
        for (int i = pending.Count - 1; i >= 0; i--)
            if (pending[i].Method == method) Remove(i);
    }

    public bool IsPending(Action method)
    {
        foreach (var call in pending)
            if (call.Method == method) return true;
        return false;
    }

    internal void CancelAll(Component owner)
    {
        for (int i = pending.Count - 1; i >= 0; i--)
            if (pending[i].Owner == owner) Remove(i);
    }

    internal void Forget(DelayedCall call) => pending.Remove(call);

    void Remove(int index)
    {
        pending[index].IsCancelled = true;
        pending.RemoveAt(index);
    }

    void Add(Action method, float seconds, float every)
    {
        if (method.Target is not Component owner)
            throw new ArgumentException($"{method.Method.Name} is no method of a component; a call needs one, so that it can be cancelled and ends with it");
        if (owner.IsDestroyed) return;
        var call = new DelayedCall(this, owner, method, clock.Now + agenda.Finite(seconds, owner), every);
        pending.Add(call);
        agenda.Add(call);
    }
}
