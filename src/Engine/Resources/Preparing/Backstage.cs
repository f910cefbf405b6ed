using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Preparing;

/// <summary>
/// Does what would take too long within a frame and touches nothing of the scene, such as drawing a landscape, on other threads. On the stage and in tests,
/// where nobody watches, everything is done at once: each picture is complete, and a seed repeats a game.
/// </summary>
sealed class Backstage
{
    readonly World world;
    readonly List<Task> missed = [];
    readonly List<Preparation> preparations = [];
    readonly CountdownEvent working = new(1);       // all who work, and the game itself
    volatile bool isOver;

    public Backstage(World world)
    {
        this.world = world;
        world.AddStep(FramePhase.FrameEnd, Prepare);
    }

    /// <summary>Somebody watches, so the game must never stand still.</summary>
    public bool IsWatched { get; set; }

    /// <summary>A picture is drawn that will be kept, as a photo is: it is worth waiting for, and as sharp as it can be.</summary>
    public bool IsPatient { get; private set; }

    /// <summary>The picture that is drawn now lacks something.</summary>
    public bool IsMissing => missed.Count > 0;

    public void Add(Preparation preparation) => preparations.Add(preparation);

    public Task<T> Run<T>(Func<T> work)
    {
        var task = new Task<T>(() => Do(work));
        if (IsWatched) task.Start(TaskScheduler.Default);
        else task.RunSynchronously(TaskScheduler.Default);
        return task;
    }

    /// <summary>The game ends: waits for all who work, for they use what is freed next. What hasn't begun by now never will.</summary>
    public void Finish()
    {
        if (isOver) return;
        isOver = true;
        working.Signal();
        working.Wait();
    }

    T Do<T>(Func<T> work)
    {
        if (isOver || !working.TryAddCount()) throw new OperationCanceledException("The game has ended");
        try { return world.Lend(work); }
        finally { working.Signal(); }
    }

    /// <summary>Whether it is done. If not, the window keeps its last picture until it is.</summary>
    public bool Has(Task task)
    {
        if (IsPatient) Task.WaitAny(task);
        if (!task.IsCompleted) missed.Add(task);
        return task.IsCompleted;
    }

    public void BePatient(Action draw)
    {
        IsPatient = true;
        try { draw(); }
        finally { IsPatient = false; }
    }

    public void BeginPicture() => missed.Clear();

    /// <summary>Gives what was missed a moment, and tells whether all of it has come.</summary>
    public bool CatchUp(int milliseconds) => missed.Count == 0 || Task.WaitAny([Task.WhenAll(missed)], milliseconds) >= 0;

    void Prepare()
    {
        for (int i = preparations.Count - 1; i >= 0; i--)
        {
            preparations[i].Step();
            if (preparations[i].IsReady) preparations.RemoveAt(i);
        }
    }
}
