using Pemko.Engine.Scene;

namespace Pemko.Engine.Time;

/// <summary>
/// The one list of all that is due later: delayed calls and the waits of routines, in order of their due time, equal times in the order
/// in which they were asked for. Nothing that is asked for in a frame happens in the same frame. A wait that is no number, or never ends, counts as none, so
/// that whoever reckoned wrong is told and goes on.
/// </summary>
sealed class Agenda
{
    readonly record struct Entry(object What, double Due, long Order, long Frame);

    /// <summary>A routine that waits for a condition, or for some real time.</summary>
    readonly record struct Watch(Routine Routine, Func<bool>? Condition, double Until, long Frame);

    readonly GameClock clock;
    readonly Log log;
    readonly PriorityQueue<Entry, (double Due, long Order)> later = new();
    readonly List<Entry> asked = [];            // joins the queue after the pass that is running
    readonly List<Watch> watches = [];
    List<Routine> afterDrawing = [], drawn = [];
    long order;

    internal Agenda(GameClock clock, Log log) => (this.clock, this.log) = (clock, log);

    internal void Add(DelayedCall call) => Add(call, call.Due);

    internal void Add(Routine routine, Wait wait)
    {
        double length = Finite(wait.Length, routine.Owner);
        switch (wait.Reason)
        {
            case Wait.Kind.Seconds: Add(routine, clock.Now + length); break;
            case Wait.Kind.RealSeconds or Wait.Kind.Condition: watches.Add(new(routine, wait.Condition, clock.RealNow + length, clock.Frame)); break;
            default: afterDrawing.Add(routine); break;
        }
    }

    /// <summary>The time itself, or none for one that would never come.</summary>
    internal double Finite(double seconds, Component owner)
    {
        if (double.IsFinite(seconds)) return seconds;
        log.ErrorOnce($"{owner.Object.Path}: {owner.GetType().Name} can't wait {seconds} seconds");
        return 0;
    }

    void Add(object what, double due) => asked.Add(new(what, due, order++, clock.Frame));

    internal void RunDue()
    {
        QueueAsked();
        RunWatches();
        while (later.TryPeek(out var next, out _) && next.Due <= clock.Now + GameClock.Tolerance)
        {
            later.Dequeue();
            if (next.Frame == clock.Frame) asked.Add(next);
            else Run(next.What);
        }
    }

    internal void RunEndOfFrame()
    {
        (drawn, afterDrawing) = (afterDrawing, drawn);
        foreach (var routine in drawn) routine.Continue();
        drawn.Clear();
    }

    void QueueAsked()
    {
        foreach (var entry in asked) later.Enqueue(entry, (entry.Due, entry.Order));
        asked.Clear();
    }

    void RunWatches()
    {
        for (int i = 0, count = watches.Count; i < count; i++)
        {
            var watch = watches[i];
            if (watch.Frame == clock.Frame || !watch.Routine.IsOver && !Holds(watch)) continue;
            watches.RemoveAt(i--);
            count--;
            watch.Routine.Continue();
        }
    }

    bool Holds(in Watch watch)
    {
        if (watch.Condition == null) return watch.Until <= clock.RealNow + GameClock.Tolerance;
        try { return watch.Condition(); }
        catch (Exception error)
        {
            log.Error($"{watch.Routine.Owner.Object.Path}: the condition that a routine waits for failed: {error}");
            watch.Routine.Stop();
            return true;
        }
    }

    void Run(object what)
    {
        if (what is Routine routine) routine.Continue();
        else ((DelayedCall)what).Run(this);
    }
}
