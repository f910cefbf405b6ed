using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Time;

namespace Pemko.Engine.Scene;

/// <summary>
/// One running game: the tree of its objects, its time, and the services that reached it from outside. A thread has one current world, so a
/// test can play one game beside another.
/// </summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic] static World? current;

    readonly List<SceneObject> ending = [];
    readonly List<(FramePhase Phase, Action Step)> steps = [];
    readonly List<Component> built = [];        // by now also what was hidden, shown or added elsewhere meanwhile
    int building;
    Action? openNext;

    internal Dictionary<object, object?> RunValues { get; } = [];

    public World(TimeProvider? wall = null, int? seed = null, Action<string>? log = null)
    {
        current = this;
        Log = new(log ?? Console.Error.WriteLine);
        Clock = new(wall ?? TimeProvider.System);
        Random = new(seed ?? Environment.TickCount);
        Agenda = new(Clock, Log);
        Calls = new(Clock, Agenda);
        Root = new("Scene", this);
        View = new(Root);
    }

    public static World Current => current ?? throw new InvalidOperationException("No game runs on this thread");

    /// <summary>Covers the whole canvas; every object lies below it.</summary>
    public SceneObject Root { get; }

    public GameClock Clock { get; }
    public Random Random { get; }
    public Calls Calls { get; }
    public Log Log { get; }
    public View View { get; }

    internal Agenda Agenda { get; }

    internal bool IsBuilding => building > 0;

    /// <summary>Another number whenever something that decides what lies over what has changed: the tree, what runs in it, or an order.</summary>
    internal long TreeVersion { get; private set; }

    internal void MarkTree() => TreeVersion++;

    /// <summary>Everything ends now; what is begun by those who say farewell is dropped.</summary>
    public bool IsEnding { get; private set; }

    /// <summary>
    /// One frame: input events; physics; the starts and frame steps of components; skeletons; value animations; delayed calls and routines that are
    /// due; state machines; layout; drawing; waits for the end of the frame. Then destroyed objects go.
    /// A routine that waits exactly as long as an animation lasts therefore goes on after that animation has reported its end.
    /// </summary>
    public void Step(double realSeconds = GameClock.StepSeconds, Action? draw = null)
    {
        current = this;
        Clock.Advance(realSeconds);
        StartComponents();          // no finger reaches a component before its start
        Run(FramePhase.Input);
        Run(FramePhase.Physics);
        StartComponents();
        stepping.Tell(static component => component.Step());
        Run(FramePhase.Components);
        Run(FramePhase.Skeletons);
        Run(FramePhase.Animations);
        Agenda.RunDue();
        Run(FramePhase.Calls);
        Run(FramePhase.StateMachines);
        Run(FramePhase.Layout);
        resizing.Tell(static component => component.CompareSize());
        if (draw != null) Try(draw, "Drawing");
        Agenda.RunEndOfFrame();
        Run(FramePhase.FrameEnd);
        RemoveEnded();
        OpenNextScene();
    }

    /// <summary>
    /// At the end of this frame the whole scene goes and another one is opened. What <see cref="SceneObject.KeepsAlive"/> stays, at the top.
    /// </summary>
    public void ChangeScene(Action open) => openNext = open;

    /// <summary>Adds a part of the engine to every frame; parts of one phase run in the order in which they were added.</summary>
    public void AddStep(FramePhase phase, Action step) => steps.Add((phase, step));

    /// <summary>Does work on another thread, where it finds this world as <see cref="Current"/>. It must not touch the scene.</summary>
    internal T Lend<T>(Func<T> work)
    {
        var before = current;
        current = this;
        try { return work(); }
        finally { current = before; }
    }

    /// <summary>Builds a tree in peace: no component of it is created before the whole of it stands.</summary>
    public SceneObject Build(Func<SceneObject> build)
    {
        building++;
        try { return build(); }
        finally
        {
            if (--building == 0) TellBuilt();
        }
    }

    public void Dispose()
    {
        current = this;
        IsEnding = true;
        foreach (var child in Root.Children.ToArray()) child.DestroyNow();
        Try(Service<Backstage>().Finish, "What was being prepared");
        DisposeServices();
        current = null;
    }

    internal void EndAfterFrame(SceneObject sceneObject) => ending.Add(sceneObject);

    /// <summary>Tells the components of objects that became active or hidden together.</summary>
    internal void TellActivity(List<SceneObject> changed)
    {
        var components = new List<Component>();
        foreach (var o in changed) components.AddRange(o.Components);
        if (IsBuilding) built.AddRange(components);
        else TellActivity(components);
    }

    /// <summary>A component came to an object while a tree is built.</summary>
    internal void TellLater(Component component) => built.Add(component);

    void TellBuilt()
    {
        var components = built.ToList();
        built.Clear();
        TellActivity(components);
    }

    static void TellActivity(List<Component> components)
    {
        foreach (var component in components)
            if (component.Object.ActiveInScene) component.Create();
        foreach (var component in components)
        {
            component.UpdateRunning();
            if (!component.Object.ActiveInScene) component.StopRoutines();
        }
    }

    void Run(FramePhase phase)
    {
        for (int i = 0; i < steps.Count; i++)
            if (steps[i].Phase == phase) Try(steps[i].Step, phase);
    }

    /// <summary>Whatever fails, the frame goes on.</summary>
    void Try<T>(Action step, T part)
    {
        try { step(); }
        catch (Exception error) { Log.ErrorOnce($"{part} failed: {error}"); }
    }

    void OpenNextScene()
    {
        if (openNext is not { } open) return;
        openNext = null;
        foreach (var survivor in Root.Tree().Where(o => o.KeepsAlive).ToArray()) survivor.SetParent(null, keepPlace: true);
        foreach (var child in Root.Children.Where(o => !o.KeepsAlive).ToArray()) child.DestroyNow();
        Try(open, "The next scene");
    }

    void RemoveEnded()
    {
        for (int i = 0; i < ending.Count; i++) ending[i].End();
        ending.Clear();
    }
}
