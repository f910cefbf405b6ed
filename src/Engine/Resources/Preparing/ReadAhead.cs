namespace Pemko.Engine.Resources.Preparing;

/// <summary>Reads files by name, on another thread if somebody thinks of them early enough.</summary>
sealed class ReadAhead<T>(Backstage backstage, Func<string, T> read)
{
    readonly Dictionary<string, Task<T>> begun = [];

    public Task<T> Begin(string name) => begun.TryGetValue(name, out var task) ? task : begun[name] = backstage.Run(() => read(name));

    /// <summary>What was read, or what went wrong. It is read anew when it is asked for again.</summary>
    public T Take(string name)
    {
        try { return Begin(name).GetAwaiter().GetResult(); }
        finally { begun.Remove(name); }
    }
}
