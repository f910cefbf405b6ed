namespace Pemko.Engine.Resources.Preparing;

/// <summary>Reads files by name, on another thread if somebody thinks of them early enough.</summary>
sealed class ReadAhead<T>(Backstage backstage, Func<string, T> read)
{
    readonly Dictionary<string, (Task<T> Task, Lazy<T> Content)> begun = [];

    public Task<T> Begin(string name)
    {
        if (begun.TryGetValue(name, out var known)) return known.Task;
        var content = new Lazy<T>(() => read(name));
        var task = backstage.Run(() => content.Value);
        begun[name] = (task, content);
        return task;
    }

    /// <summary>What was read, or what went wrong. It is read anew when it is asked for again.</summary>
    public T Take(string name)
    {
        Begin(name);
        try { return begun[name].Content.Value; }       // what still waits behind others is read at once
        finally { begun.Remove(name); }
    }
}
