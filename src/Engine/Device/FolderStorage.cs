namespace Pemko.Engine.Device;

/// <summary>
/// Files in one folder of the machine. Writing happens beside the game, so that a slow disk never stops a frame. What can't be written now, because the
/// disk is full or away, is kept and tried again: now and then, with the next change, and at the end.
/// </summary>
public sealed class FolderStorage : IStorage, IDisposable
{
    static readonly TimeSpan untilNextTry = TimeSpan.FromSeconds(10);

    readonly WholeFiles files;
    readonly Action<string> complain;
    readonly ITimer nextTry;
    readonly Lock gate = new();
    Dictionary<string, byte[]?> waiting = [], writing = [];     // null for what shall go
    Task writer = Task.CompletedTask;
    bool isWriting;
    int groups;
    string lastComplaint = "";

    /// <param name="complain">Gets a line for whoever looks for the cause of something; it never holds the name of a file.</param>
    public FolderStorage(string folder, Action<string> complain, TimeProvider? wall = null) : this(new FolderDisk(folder), complain, wall) { }

    public FolderStorage(IDisk disk, Action<string> complain, TimeProvider? wall = null)
    {
        this.complain = complain;
        wall ??= TimeProvider.System;
        files = new(disk, wall, Complain);
        nextTry = wall.CreateTimer(_ => Start(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        Attempt(files.CleanUp);
    }

    public byte[]? Read(string name)
    {
        StorageName.Check(name);
        lock (gate)
            if (waiting.TryGetValue(name, out var content) || writing.TryGetValue(name, out content)) return content;
        byte[]? stored = null;
        Attempt(() => stored = files.Read(name));
        return stored;
    }

    public void Write(string name, byte[] content) => Change(name, content);

    public void Delete(string name) => Change(name, null);

    public IDisposable Together()
    {
        lock (gate) groups++;
        return new Group(this);
    }

    public void SetAside(string name)
    {
        StorageName.Check(name);
        Flush();
        Attempt(() =>
        {
            lock (files) files.SetAside(name);
        });
    }

    public IReadOnlyList<string> List(string folder = "")
    {
        if (folder != "") StorageName.Check(folder);
        Flush();
        var names = new SortedSet<string>(StringComparer.Ordinal);
        Attempt(() => names.UnionWith(files.Names()));
        lock (gate)
            foreach (var (name, content) in waiting)
                if (content == null) names.Remove(name);
                else names.Add(name);
        return folder == "" ? [.. names] : [.. names.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal))];
    }

    public void Flush()
    {
        Start();
        Task last;
        lock (gate) last = writer;
        last.Wait();
    }

    public void Dispose()
    {
        nextTry.Dispose();
        groups = 0;
        Flush();
    }

    void Change(string name, byte[]? content)
    {
        StorageName.Check(name);
        lock (gate) waiting[name] = content;
        Start();
    }

    void Start()
    {
        lock (gate)
        {
            if (isWriting || groups > 0 || waiting.Count == 0) return;
            isWriting = true;
            writer = Task.Run(WriteAll);
        }
    }

    void WriteAll()
    {
        while (TakeWaiting())
        {
            if (Attempt(ChangeFiles)) continue;
            PutBack();
            return;
        }
    }

    void ChangeFiles()
    {
        lock (files) files.Change(writing);
    }

    bool TakeWaiting()
    {
        lock (gate)
        {
            writing = [];
            isWriting = groups == 0 && waiting.Count > 0;
            if (isWriting) (writing, waiting) = (waiting, writing);
            return isWriting;
        }
    }

    /// <summary>What was changed again meanwhile holds.</summary>
    void PutBack()
    {
        lock (gate)
        {
            foreach (var (name, content) in writing) waiting.TryAdd(name, content);
            (writing, isWriting) = ([], false);
        }
        nextTry.Change(untilNextTry, Timeout.InfiniteTimeSpan);
    }

    bool Attempt(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            Complain($"files can't be stored: {WholeFiles.Reason(error)}");
            return false;
        }
    }

    /// <summary>A disk that stays full is told once.</summary>
    void Complain(string complaint)
    {
        if (Interlocked.Exchange(ref lastComplaint, complaint) != complaint) complain(complaint);
    }

    sealed class Group(FolderStorage storage) : IDisposable
    {
        public void Dispose()
        {
            lock (storage.gate) storage.groups--;
            storage.Start();
        }
    }
}
