namespace Pemko.Engine.Device;

/// <summary>Files that last as long as this object: for tests, and for play that leaves no trace.</summary>
public sealed class MemoryStorage : IStorage
{
    readonly SortedDictionary<string, (byte[] Newest, byte[]? Before)> files = new(StringComparer.Ordinal);

    public byte[]? Read(string name) => files.TryGetValue(StorageName.Check(name), out var file) ? file.Newest : null;

    public void Write(string name, byte[] content) => files[StorageName.Check(name)] = (content, Read(name));

    /// <summary>Memory doesn't fail.</summary>
    public IDisposable Together() => new Group();

    public void SetAside(string name)
    {
        if (files.Remove(StorageName.Check(name), out var file) && file.Before != null) files[name] = (file.Before, null);
    }

    public void Delete(string name) => files.Remove(StorageName.Check(name));

    public IReadOnlyList<string> List(string folder = "") =>
        folder == "" ? [.. files.Keys] : [.. files.Keys.Where(name => name.StartsWith(StorageName.Check(folder) + "/", StringComparison.Ordinal))];

    public void Flush() { }

    sealed class Group : IDisposable
    {
        public void Dispose() { }
    }
}
