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

    static string Write(string path, byte[] content)
    {
        var file = new FileStream(path, FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0);
        try
        {
            using (file) file.Write(content);
            return path;
        }
        catch (IOException)
        {
            File.Delete(path);      // half a page is none
            throw;
        }
    }
}
