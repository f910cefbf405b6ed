using System.IO.Enumeration;

namespace Pemko.Engine.Device;

/// <summary>A folder of the machine, made when something is written into it.</summary>
public sealed class FolderDisk(string folder) : IDisk
{
    /// <summary>A virus scanner or a backup lets go of a file after a moment.</summary>
    const int Tries = 20, MillisecondsBetweenTries = 50;

    readonly string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
    bool wasThere;

    /// <summary>Fails when it can't tell, where <see cref="File.Exists"/> would say no: what passes for missing is soon written anew, and empty.</summary>
    public bool Has(string file)
    {
        bool isFile = !new FileInfo(At(file)).Attributes.HasFlag(FileAttributes.Directory);     // a missing one has all of them
        return IsThere() && isFile;
    }

    /// <summary>Bytes. Where the system can't tell, as for folders that lie on a server, there is enough.</summary>
    public static long FreeRoom(string folder)
    {
        try { return new DriveInfo(folder).AvailableFreeSpace; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException) { return long.MaxValue; }
    }

    /// <summary>Whatever isn't a plain file, such as a pipe, says that it is empty, and is never opened: it could keep the game waiting for ever.</summary>
    public byte[] Read(string file)
    {
        byte[] content = [];
        Patiently(At(file), () => content = new FileInfo(At(file)).Length == 0 ? [] : File.ReadAllBytes(At(file)));
        return content;
    }

    public void Write(string file, byte[] content)
    {
        if (!IsThere() || file.Contains('/')) Directory.CreateDirectory(Path.GetDirectoryName(At(file))!);
        using var stream = File.Create(Clear(file));
        stream.Write(content);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>When the game closes there is no later: what a child won last would be lost.</summary>
    public void Move(string file, string to) => Patiently(At(file), () => File.Move(At(file), Clear(to), overwrite: true), evenIfForbidden: true);

    public void Delete(string file)
    {
        if (Has(file)) Patiently(At(file), () => File.Delete(Clear(file)));
    }

    public IEnumerable<string> Files()
    {
        if (!IsThere()) yield break;
        using var files = new Listing(root);
        while (files.MoveNext()) yield return Path.GetRelativePath(root, files.Current).Replace('\\', '/');
    }

    /// <summary>False before anything was stored. A folder that is gone, or a link that leads nowhere, means a server that is away, or a disk that sleeps.</summary>
    bool IsThere()
    {
        wasThere |= Path.Exists(root);
        if (wasThere && !Directory.Exists(root)) throw new DirectoryNotFoundException("the folder is out of reach");
        return wasThere;
    }

    /// <summary>Tries again for a second while another program holds the file.</summary>
    /// <param name="evenIfForbidden">Windows says so of a file that is to be moved while somebody reads it.</param>
    internal static void Patiently(string path, Action work, bool evenIfForbidden = false)
    {
        for (int trial = 1; ; trial++)
        {
            try
            {
                work();
                return;
            }
            catch (Exception error) when ((error is IOException || evenIfForbidden && error is UnauthorizedAccessException) && trial < Tries && File.Exists(path))
            {
#pragma warning disable RS0030      // files are read while the game starts, and without them it would start as a new one; they are moved beside it
                Thread.Sleep(MillisecondsBetweenTries);
#pragma warning restore RS0030
            }
        }
    }

    /// <summary>One folder in the place of a file would keep all others from being written. Under Windows so would a file that is marked read-only, as copies from a disc are.</summary>
    string Clear(string file)
    {
        string path = At(file);
        if (Directory.Exists(path)) Directory.Move(path, $"{path}.{Path.GetRandomFileName()}");
        else if (OperatingSystem.IsWindows() && File.Exists(path)) new FileInfo(path).IsReadOnly = false;
        return path;
    }

    string At(string file) => Path.Combine(root, file);

    /// <summary>
    /// What a link leads to belongs to others. A folder that can't be opened, as the "lost+found" that disks have, holds nothing of the game's. When the
    /// family's own can't, that is no empty one, and the listing fails.
    /// </summary>
    sealed class Listing(string folder) : FileSystemEnumerator<string>(folder, new() { RecurseSubdirectories = true, AttributesToSkip = 0, IgnoreInaccessible = false })
    {
        bool isBelow;

        protected override bool ShouldIncludeEntry(ref FileSystemEntry entry) => !entry.IsDirectory;

        protected override bool ShouldRecurseIntoEntry(ref FileSystemEntry entry)
        {
            isBelow = true;
            return !entry.Attributes.HasFlag(FileAttributes.ReparsePoint);
        }

        protected override bool ContinueOnError(int error) => isBelow;

        protected override string TransformEntry(ref FileSystemEntry entry) => entry.ToFullPath();
    }
}
