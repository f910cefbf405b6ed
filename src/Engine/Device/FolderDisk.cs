namespace Pemko.Engine.Device;

/// <summary>A folder of the machine, made when something is written into it.</summary>
sealed class FolderDisk(string folder) : IDisk
{
    readonly string root = Path.GetFullPath(folder);

    public bool Has(string file) => File.Exists(At(file));

    /// <summary>Whatever isn't a plain file, such as a pipe, says that it is empty, and is never opened: it could keep the game waiting for ever.</summary>
    public byte[] Read(string file) => new FileInfo(At(file)).Length == 0 ? [] : File.ReadAllBytes(At(file));

    public void Write(string file, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(At(file))!);
        using var stream = File.Create(Clear(file));
        stream.Write(content);
        stream.Flush(flushToDisk: true);
    }

    public void Move(string file, string to) => File.Move(At(file), Clear(to), overwrite: true);

    public void Delete(string file)
    {
        if (Has(file)) File.Delete(At(file));
    }

    public IEnumerable<string> Files() => !Directory.Exists(root) ? []
        : Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'));

    /// <summary>One folder in the place of a file would keep all others from being written.</summary>
    string Clear(string file)
    {
        if (Directory.Exists(At(file))) Directory.Move(At(file), $"{At(file)}.{Path.GetRandomFileName()}");
        return At(file);
    }

    string At(string file) => Path.Combine(root, file);
}
