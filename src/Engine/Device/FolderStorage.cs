namespace Pemko.Engine.Device;

/// <summary>
/// Files in one folder of the machine. Writing happens beside the game, in order, so that a slow disk never stops a frame; whoever reads waits
/// until it is done.
/// </summary>
public sealed class FolderStorage(string folder, Action<string> complain) : IStorage, IDisposable
{
    const string Unfinished = ".unfinished", Previous = ".previous", Damaged = ".damaged";

    readonly string root = Path.GetFullPath(folder);
    readonly Lock gate = new();
    Task writing = Task.CompletedTask;

    public byte[]? Read(string name)
    {
        string path = PathOf(name);
        Flush();
        return Attempt(name, () => Newest(path) is { } file ? File.ReadAllBytes(file) : null);
    }

    public void Write(string name, byte[] content)
    {
        string path = PathOf(name);
        lock (gate) writing = writing.ContinueWith(_ => Attempt(name, () => WriteWhole(path, content)), TaskScheduler.Default);
    }

    public void SetAside(string name)
    {
        string path = PathOf(name);
        Flush();
        Attempt(name, () =>
        {
            if (Newest(path) is not { } file) return false;
            int number = 1;
            while (File.Exists($"{path}{Damaged}-{number}")) number++;
            File.Move(file, $"{path}{Damaged}-{number}");
            return true;
        });
    }

    public void Delete(string name)
    {
        string path = PathOf(name);
        Flush();
        Attempt(name, () =>
        {
            if (Path.GetDirectoryName(path) is not { } parent || !Directory.Exists(parent)) return false;
            // The previous version goes first, or it would come back when the power fails in between.
            File.Delete(path + Previous);
            File.Delete(path);
            foreach (string damaged in Directory.GetFiles(parent, Path.GetFileName(path) + Damaged + "-*")) File.Delete(damaged);
            return true;
        });
    }

    public IReadOnlyList<string> List(string folder = "")
    {
        string path = folder == "" ? root : PathOf(folder);
        Flush();
        return Attempt(folder, () => Directory.Exists(path) ? NamesBelow(path) : []) ?? [];
    }

    public void Flush()
    {
        Task last;
        lock (gate) last = writing;
        last.Wait();
    }

    public void Dispose() => Flush();

    string PathOf(string name) => Path.Combine(root, StorageName.Check(name));

    static string? Newest(string path) => File.Exists(path) ? path : File.Exists(path + Previous) ? path + Previous : null;

    /// <summary>Whatever moment the power fails at, one whole version is left.</summary>
    static bool WriteWhole(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = File.Create(path + Unfinished))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(path)) File.Move(path, path + Previous, overwrite: true);
        File.Move(path + Unfinished, path);
        return true;
    }

    string[] NamesBelow(string path)
    {
        var names = new SortedSet<string>(StringComparer.Ordinal);
        foreach (string file in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories))
        {
            string name = Path.GetRelativePath(root, file).Replace('\\', '/');
            if (name.EndsWith(Unfinished, StringComparison.Ordinal) || name.Contains(Damaged + "-", StringComparison.Ordinal)) continue;
            names.Add(name.EndsWith(Previous, StringComparison.Ordinal) ? name[..^Previous.Length] : name);
        }
        return [.. names];
    }

    /// <summary>A full disk or a folder without rights must not end the game.</summary>
    T? Attempt<T>(string name, Func<T> work)
    {
        try { return work(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            complain($"the file \"{name}\" can't be reached: {error.Message}");
            return default;
        }
    }
}
