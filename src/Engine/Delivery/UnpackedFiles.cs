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
    /// <summary>The last room on a disk belongs to the family's own files.</summary>
    const long KeptFree = 20 << 20;

    readonly ConcurrentDictionary<string, byte[]?> files = new(StringComparer.Ordinal);       // none: it lies in the folder
    readonly string? folder;
    readonly World world;

    /// <summary>They last as long as the game.</summary>
    internal UnpackedFiles(World world) : this(world, null) { }

    public UnpackedFiles(World world, string? folder)
    {
        (this.folder, this.world) = (folder, world);
        if (folder == null || !Directory.Exists(folder)) return;
        Try(() =>
        {
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint }))
                if (file.Length > 0) files[Path.GetRelativePath(folder, file.FullName).Replace('\\', '/')] = null;
        });
    }

    public bool Has(string name) => files.ContainsKey(name);

    /// <summary>The names of all files in a folder.</summary>
    public IEnumerable<string> In(string folder) => files.Keys.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal));

    public byte[]? Read(string name)
    {
        if (files.TryGetValue(name, out var content) && content == null) Try(() => content = File.ReadAllBytes(Path.Combine(folder!, name)));
        return content;
    }

    /// <summary>What finds no room on the disk is kept for this game, so that a child plays all the same. False for a name that no file may have.</summary>
    public bool Write(string name, byte[] content)
    {
        if (!StorageName.IsSafe(name))
        {
            world.Log.ErrorOnce($"an unpacked file can't be called \"{name}\"");
            return false;
        }
        files[name] = folder == null || !IsSaved(Path.Combine(folder, name), content) ? content : null;
        return true;
    }

    /// <summary>Whoever asks for it at the next start doesn't find it.</summary>
    public void Delete(string name)
    {
        if (files.TryRemove(name, out _) && folder != null) Try(() => File.Delete(Path.Combine(folder, name)));
    }

    /// <summary>This game goes on with it, the next one doesn't find it. What is out of reach stays.</summary>
    public void Expire(string name)
    {
        if (folder == null || Read(name) is not { } content) return;
        files[name] = content;
        Try(() => File.Delete(Path.Combine(folder, name)));
    }

    bool IsSaved(string path, byte[] content)
    {
        if (!Try(() => Directory.CreateDirectory(Path.GetDirectoryName(path)!))) return false;
        if (!Try(() => File.Delete(path))) return false;        // it may be a link that leads elsewhere
        if (world.Device.FreeStorage < KeptFree) return false;
        if (Try(() => File.WriteAllBytes(path, content))) return true;
        Try(() => File.Delete(path));       // half a file would pass for a whole one at the next start
        return false;
    }

    /// <summary>However many files can't be reached, the log tells it once.</summary>
    bool Try(Action work)
    {
        try { work(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            world.Log.ErrorOnce($"unpacked files can't be reached: {WholeFiles.Reason(error)}");
            return false;
        }
        return true;
    }
}
