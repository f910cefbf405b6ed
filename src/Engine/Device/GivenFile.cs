namespace Pemko.Engine.Device;

/// <summary>What the game leaves among a family's own files: pictures, pages and films, nothing that could run. It never takes the place of anything.</summary>
public static class GivenFile
{
    const int MostOfOneName = 1000;

    static readonly string[] kinds = [".pdf", ".png", ".mp4"];

    public static bool IsAllowed(string name) =>
        StorageName.IsSafe(name) && !name.Contains('/') && name[0] is not ('.' or ' ') && kinds.Contains(Path.GetExtension(name)) && Path.GetFileNameWithoutExtension(name) != "";

    /// <summary>Puts a file into a folder, as "Page 2.pdf" when a different "Page.pdf" is there. Returns its path, or none when it couldn't be stored.</summary>
    public static string? Store(string folder, string name, byte[] content)
    {
        if (!IsAllowed(name)) return null;
        try
        {
            Directory.CreateDirectory(folder);
            for (int number = 1; number <= MostOfOneName; number++)
            {
                string path = Path.Combine(folder, number == 1 ? name : $"{Path.GetFileNameWithoutExtension(name)} {number}{Path.GetExtension(name)}");
                if (Holds(path, content)) return path;
                if (!Path.Exists(path)) return Write(path, content);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }      // a full disk, a folder that is locked
        return null;
    }

    static bool Holds(string path, byte[] content) => new FileInfo(path) is { Exists: true } file && file.Length == content.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(content);

    /// <summary>Half a page is none, whatever ends the game meanwhile: it gets its name when it is whole and on the disk.</summary>
    static string Write(string path, byte[] content)
    {
        string unfinished = Path.Combine(Path.GetDirectoryName(path)!, ".unfinished");
        try
        {
            using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            FolderDisk.Patiently(unfinished, () => File.Move(unfinished, path), evenIfForbidden: true);
            return path;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            File.Delete(unfinished);
            throw;
        }
    }
}
