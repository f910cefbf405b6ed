using Pemko.Engine.Scene;

namespace Pemko.Engine.Time;

/// <summary>A running timed routine. It belongs to the component that started it and ends when that component's object is hidden or destroyed.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    readonly Agenda agenda;
    List<Routine>? waiting;
    bool isMoving;

    internal Routine(Component owner, IEnumerator<Wait> steps, Agenda agenda) => (Owner, this.steps, this.agenda) = (owner, steps, agenda);

    public Component Owner { get; }

    /// <summary>Came to its end or was stopped.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The name of the iterator method; the compiler keeps it in the name of the class it makes.</summary>
    internal bool IsOf(string method)
    {
        var name = steps.GetType().Name;
        return name.Length > method.Length + 2 && name[0] == '<' && name[method.Length + 1] == '>' && name.AsSpan(1).StartsWith(method);
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Continue()
    {
        if (IsOver) return;
        bool more = false;
        isMoving = true;
        try { more = steps.MoveNext(); }
        catch (Exception error) { Tell(error); }
        isMoving = false;
        if (IsOver) Clean();            // stopped itself
        else if (more) Await(steps.Current);
        else End();
    }

    void Await(Wait wait)
    {
        if (wait.Reason != Wait.Kind.Routine) agenda.Add(this, wait);
        else if (wait.Other!.IsOver) agenda.Add(this, Wait.Frame);
        else (wait.Other.waiting ??= []).Add(this);
    }

    void End()
    {
        Close();
        foreach (var routine in waiting ?? []) routine.Continue();
    }

    /// <summary>Ends it where it waits. A routine that waits for it ends too: what it waits for never comes.</summary>
    internal void Stop()
    {
        if (IsOver) return;
        Close();
        foreach (var routine in waiting ?? []) routine.Stop();
    }

    void Close()
    {
        IsOver = true;
        Owner.Forget(this);
        if (!isMoving) Clean();
    }

    /// <summary>What its method wrote into "finally" or "using" happens however it ends.</summary>
    void Clean()
    {
        try { steps.Dispose(); }
        catch (Exception error) { Tell(error); }
    }

    void Tell(Exception error) => Owner.World.Log.Error($"{Owner.Object.Path}: routine {steps.GetType().Name} ended by {error}");
}
