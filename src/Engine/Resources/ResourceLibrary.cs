using System.Text;
using Pemko.Engine.Resources.Data;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources;

/// <summary>
/// The game's files, asked for by name ("Texture/ui/button-play", spaces allowed). Capitals don't matter, as on the disks of most families: everywhere the
/// same file is found.
/// </summary>
public sealed class ResourceLibrary
{
    // Clips are read beside the game, so what is known is replaced, never changed.
    Dictionary<string, (FileSet Set, string Name)> files = new(StringComparer.OrdinalIgnoreCase);        // "Texture/ui/play.svg" -> where it lies
    Dictionary<string, string> endings = new(StringComparer.OrdinalIgnoreCase);                          // "Texture/ui/play" -> ".svg"

    readonly Log log;

    /// <summary>An empty one; add files to it.</summary>
    public ResourceLibrary(Log log) => this.log = log;

    internal ResourceLibrary(World world) : this(world.Log)
    {
        if (ContentFolder.Find("Resources") is { } builtIn) Add(builtIn);
        else log.Error($"The folder content/Resources is missing beside {AppContext.BaseDirectory}");
    }

    /// <summary>Files were added: what was missing may be there now.</summary>
    public event Action? Grown;

    /// <summary>Adds all files of a folder or a pack.</summary>
    /// <param name="replaces">A file takes the place of an earlier one of the same name; otherwise the earlier one stays.</param>
    public void Add(string place, bool replaces = true)
    {
        var (all, allEndings) = (new Dictionary<string, (FileSet, string)>(files, files.Comparer), new Dictionary<string, string>(endings, files.Comparer));
        var set = FileSet.At(place, log);
        foreach (var name in set.Names)
        {
            var ending = Path.GetExtension(name);
            if (!replaces && endings.ContainsKey(name[..^ending.Length])) continue;
            all[name] = (set, name);
            allEndings[name[..^ending.Length]] = ending;
        }
        (files, endings) = (all, allEndings);
        Grown?.Invoke();
    }

    /// <summary>Whether there is something of this name, with or without its ending.</summary>
    public bool Has(string name) => files.ContainsKey(name) || endings.ContainsKey(name);

    /// <summary>The names, with their endings, of all files in a folder and below it.</summary>
    public IEnumerable<string> In(string folder) => files.Keys.Where(name => name.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal);

    /// <summary>Opens a file by its name with or without the ending. None, and a line in the log, when it is missing or can't be read.</summary>
    public Stream? Open(string name)
    {
        var stream = TryOpen(name);
        if (stream == null) log.ErrorOnce($"\"{name}\" is missing");
        return stream;
    }

    /// <summary>For those who look for a file under several names: a missing one is no fault.</summary>
    public Stream? TryOpen(string name)
    {
        if (FileOf(name) is not var (set, file)) return null;
        try
        {
            if (set.LengthOf(file) > 0) return set.Open(file);
            log.ErrorOnce($"\"{name}\" holds nothing");          // nor does a pipe, and that would be waited for
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.ErrorOnce($"\"{name}\" can't be read: {error.Message}");
            return null;
        }
    }

    public string? Text(string name)
    {
        using var stream = Open(name);
        if (stream == null) return null;
        using var reader = new StreamReader(stream, Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>
    /// A table or another data file as a type of the game (see <see cref="DataNode.As{T}"/>). None, and a line in the log that names file, line and cause, when
    /// it is missing or anything in it is wrong.
    /// </summary>
    public T? Json<T>(string name) where T : class
    {
        using var stream = Open(name);
        if (stream == null) return null;
        try { return DataFile.Read(name, stream).As<T>(); }
        catch (DataException error)
        {
            log.ErrorOnce(error.Message);
            return null;
        }
    }

    (FileSet Set, string Name)? FileOf(string name) =>
        files.TryGetValue(name, out var file) || endings.TryGetValue(name, out var ending) && files.TryGetValue(name + ending, out file) ? file : null;
}
