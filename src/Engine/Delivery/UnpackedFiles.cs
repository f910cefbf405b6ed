using System.Collections.Concurrent;
using Pemko.Engine.Device;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Delivery;

/// <summary>
/// What packs were unpacked into. It can always be had again, so it is written quickly, without the care that the family's own files get: whoever unpacks
/// notes at the end that all of it is there. Pictures are read beside the game.
/// </summary>
public sealed class UnpackedFiles
{
    readonly ConcurrentDictionary<string, byte[]?> files = new(StringComparer.Ordinal);       // none: it lies in the folder
    readonly string? folder;
    readonly Log log;

    /// <summary>They last as long as the game.</summary>
    internal UnpackedFiles(World world) : this(world, null) { }

    public UnpackedFiles(World world, string? folder)
    {
        (this.folder, log) = (folder, world.Log);
        if (folder == null || !Directory.Exists(folder)) return;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", new EnumerationOptions { RecurseSubdirectories = true }))
            if (file.Length > 0) files[Path.GetRelativePath(folder, file.FullName).Replace('\\', '/')] = null;
    }

    public bool Has(string name) => files.ContainsKey(name);

    /// <summary>The names of all files in a folder.</summary>
    public IEnumerable<string> In(string folder) => files.Keys.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal));

    public byte[]? Read(string name)
    {
        if (!files.TryGetValue(name, out var content) || content != null) return content;
        return Try(name, path => File.ReadAllBytes(path));
    }

    /// <summary>False, and a line in the log, when there is no room for it or it has a name that no file may have.</summary>
    public bool Write(string name, byte[] content)
    {
        var isWritten = Try(name, path => Save(path, content)) != null;
        if (isWritten) files[name] = folder == null ? content : null;
        else files.TryRemove(name, out _);
        return isWritten;
    }

    byte[] Save(string path, byte[] content)
    {
        if (folder == null) return content;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
        return content;
    }

    T? Try<T>(string name, Func<string, T> work) where T : class
    {
        try { return work(Path.Combine(folder ?? "", StorageName.Check(name))); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            log.ErrorOnce($"Packs can't be unpacked: {error.GetType().Name}");     // once for a thousand pictures, and without the family's folder
            return null;
        }
    }
}
