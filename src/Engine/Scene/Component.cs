using System.Numerics;
using Pemko.Engine.Time;

namespace Pemko.Engine.Scene;

/// <summary>
/// A piece of behaviour on a scene object.
///
/// Its life: <see cref="OnCreated"/> once: as soon as it is added to an object that is active in the scene, else when that object first
/// becomes active. <see cref="OnEnabled"/> whenever it begins to run. <see cref="OnStarted"/> once, before its first frame and never inside
/// the call that created it, so that whoever opens a screen can set its fields in between. <see cref="OnFrame"/> in every frame while it runs.
/// <see cref="OnDisabled"/> whenever it stops running. <see cref="OnDestroyed"/> at the end of the frame in which its object was destroyed; until
/// then its fields stay readable. Destroyed alone, it goes at once, so that a copy can be rid of what only the original needs. In a tree that becomes
/// active together, all components are created before any is enabled, and all are enabled before any is started.
///
/// The components of a copy begin this life anew, with the values that the original has: see <see cref="SceneObject.Copy"/>.
///
/// Its delayed calls end only when cancelled or with its destruction; its routines end when its object is hidden. News (<see cref="Signal{T}"/>) reaches it
/// only while it runs.
/// </summary>
public abstract class Component
{
    static readonly List<(Action<object, object?>, Delegate)> noWiring = [];

    readonly List<Routine> routines = [];
    List<(Action<object, object?>, Delegate)>? wiring;
    bool enabled = true, ending;
    Action? stopping;
    Vector2 seenSize;

    public SceneObject Object { get; internal set; } = null!;

    public World World => Object.World;

    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch, beside the visibility of its object.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            if (IsCreated) UpdateRunning();
        }
    }

    /// <summary>Enabled, and its object is active in the scene.</summary>
    public bool IsRunning { get; private set; }

    internal bool IsCreated { get; private set; }
    internal bool IsStarted { get; private set; }
    internal bool IsStepping { get; set; }
    internal ComponentKind Kind => field ??= ComponentKind.Of(GetType());

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnStarted() { }
    protected virtual void OnFrame() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    /// <summary>The program sleeps or wakes.</summary>
    protected virtual void OnPaused(bool paused) { }

    /// <summary>The window gained or lost the focus.</summary>
    protected virtual void OnFocus(bool focused) { }

    /// <summary>The size of the object's rectangle has changed. Called at most once a frame, after the layouts.</summary>
    protected virtual void OnResized() { }

    /// <summary>
    /// This one was made by <see cref="SceneObject.Copy"/> and has the values that a template can set. Takes over what else shows of the original's state.
    /// </summary>
    protected internal virtual void OnCopied(Component original) { }

    public void CallAfter(float seconds, Action method) => World.Calls.After(seconds, method);

    /// <summary>A call of the same method that still waits is dropped.</summary>
    public void CallAnew(float seconds, Action method)
    {
        CancelCall(method);
        CallAfter(seconds, method);
    }

    public void CallRepeatedly(float first, float every, Action method) => World.Calls.Repeat(first, every, method);

    public void CancelCall(Action method) => World.Calls.Cancel(method);

    public bool IsCallPending(Action method) => World.Calls.IsPending(method);

    /// <summary>Runs the first stretch at once. Nothing runs on a hidden object.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps, World.Agenda);
        routines.Add(routine);
        if (Object.ActiveInScene && !ending) routine.Continue();
        else
        {
            if (!World.IsEnding) World.Log.Error($"{Object.Path}: a routine can't run on a hidden object ({steps.GetType().Name})");
            routine.Stop();
        }
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops every routine that runs this iterator method.</summary>
    public void StopRoutines(string method)
    {
        for (int i = routines.Count - 1; i >= 0; i--)
            if (i < routines.Count && routines[i].IsOf(method)) routines[i].Stop();
    }

    public void StopRoutines()
    {
        while (routines.Count > 0) routines[^1].Stop();
    }

    public T? Get<T>() where T : class => Object.Get<T>();

    public void Destroy() => Object.Remove(this);

    /// <summary>The events that the template has wired, so that it can wire a copy too.</summary>
    internal List<(Action<object, object?> Set, Delegate Handler)> Wiring => wiring ?? noWiring;

    internal void Wire(Action<object, object?> set, Delegate handler)
    {
        set(this, handler);
        (wiring ??= []).Add((set, handler));
    }

    internal void TakeSwitch(Component original) => enabled = original.enabled;

    /// <summary>For a property that decides what lies over what, or what a finger reaches.</summary>
    private protected void SetOrder<T>(ref T field, T value)
    {
        field = value;
        Object?.World.MarkTree();
    }

    internal void Forget(Routine routine) => routines.Remove(routine);

    internal void Create()
    {
        if (IsCreated || IsDestroyed) return;
        IsCreated = true;
        if (Kind.Resizes) seenSize = Object.Size;
        Try(static c => c.OnCreated());
    }

    internal void UpdateRunning()
    {
        bool runs = enabled && IsCreated && !IsDestroyed && Object.ActiveInScene;
        if (runs == IsRunning) return;
        IsRunning = runs;
        World.MarkTree();
        World.Running(this, runs);
        if (!runs)
        {
            stopping?.Invoke();
            stopping = null;
        }
        Try(runs ? static c => c.OnEnabled() : static c => c.OnDisabled());
    }

    /// <summary>Once, and before <see cref="OnDisabled"/>.</summary>
    internal void WhenItStops(Action step) => stopping += step;

    internal void Start()
    {
        if (IsStarted || !IsRunning) return;
        IsStarted = true;
        Try(static c => c.OnStarted());
    }

    internal void Step() => Try(static c => c.OnFrame());

    internal void CompareSize()
    {
        if (Object.Size == seenSize) return;
        seenSize = Object.Size;
        Try(static c => c.OnResized());
    }

    internal void TellPaused(bool paused) => Try(c => c.OnPaused(paused));

    internal void TellFocus(bool focused) => Try(c => c.OnFocus(focused));

    internal void End()
    {
        if (ending) return;
        ending = true;
        enabled = false;
        UpdateRunning();
        StopRoutines();
        World.Calls.CancelAll(this);
        if (IsCreated) Try(static c => c.OnDestroyed());
        IsDestroyed = true;
    }

    /// <summary>A failing component never stops the others.</summary>
    internal void Try(Action<Component> step)
    {
        try { step(this); }
        catch (Exception error) { World.Log.ErrorOnce($"{Object.Path}: {GetType().Name} failed: {error}"); }
    }
}
