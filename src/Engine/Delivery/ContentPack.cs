using Pemko.Engine.Scene;

namespace Pemko.Engine.Delivery;

/// <summary>A pack that was delivered: files in a folder, laid out like the built-in ones. Only what was found below that folder has a name.</summary>
public sealed class ContentPack
{
    static readonly EnumerationOptions everything = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.Hidden | FileAttributes.ReparsePoint };

    readonly Log log;

    internal ContentPack(string folder, Log log)
    {
        (Folder, this.log) = (folder, log);
        var files = new DirectoryInfo(folder).EnumerateFiles("*", everything).OrderBy(file => file.FullName, StringComparer.Ordinal).ToArray();
        Names = [.. files.Select(file => Path.GetRelativePath(folder, file.FullName).Replace('\\', '/'))];
        Size = files.Sum(file => file.Length);
    }

    public string Name => new DirectoryInfo(Folder).Name;

    public string Folder { get; }

    /// <summary>"Json/cow_layout.json": all files, always in the same order.</summary>
    public IReadOnlyList<string> Names { get; }

    /// <summary>In bytes.</summary>
    public long Size { get; }

    /// <summary>None, and a line in the log, when the file can't be read.</summary>
    public byte[]? Read(string name)
    {
        try { return File.ReadAllBytes(Path.Combine(Folder, Names.First(known => known == name))); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidOperationException)
        {
            log.Error($"\"{name}\" of the pack {Name} can't be read: {error.Message}");
            return null;
        }
    }
}
