using System.IO.Compression;
using Pemko.Engine.Device;
using Pemko.Engine.Resources.Data;

namespace Pemko.Workshop.Packs;

/// <summary>Packs made of loose files: one compressed file, or the folder that <see cref="AssetBundleExtracter"/> leaves.</summary>
static class CurrentBundleInMemory
{
    /// <summary>How many files there are, then for each its name, its length and its bytes.</summary>
    /// <param name="bundle">A new file: who forgets its name would lose the first of the others.</param>
    public static int CreatePseudoAssetBundle(string bundle, IEnumerable<string> filePaths)
    {
        (string Name, byte[] Content)[] files = [.. filePaths.Select(file => (Path.GetFileName(file), File.ReadAllBytes(file)))];
        if (files.Length == 0) throw new IOException($"no files to go into {bundle}");
        if (files.CountBy(file => file.Name).FirstOrDefault(name => name.Value > 1).Key is { } twice) throw new IOException($"two files have the name {twice}: only one would come out again");
        using var writer = new BinaryWriter(new GZipStream(new FileStream(bundle, FileMode.CreateNew), CompressionLevel.Optimal));
        writer.Write(files.Length);
        foreach (var (name, content) in files)
        {
            writer.Write(name);
            writer.Write(content.Length);
            writer.Write(content);
        }
        return files.Length;
    }

    /// <summary>The files as they were before. Names that would lead out of a folder are left out, whoever wrote the pack.</summary>
    public static IEnumerable<(string Name, byte[] Content)> Read(string pack) =>
        (Directory.Exists(pack) ? ReadFolder(pack) : ReadBundle(pack)).Where(file => StorageName.IsSafe(file.Name) && !file.Name.Contains('/'));

    /// <summary>The voices that lie extracted in a family's folder for the language that it plays in. Of two with the same name the first one counts.</summary>
    public static Dictionary<string, Wave> LoadCurrentBundleAudio(string data)
    {
        var clips = new Dictionary<string, Wave>();
        var preferences = Path.Combine(data, "preferences.json");
        var code = DataFile.Read(preferences, File.ReadAllText(preferences))["GameLanguageAfterDownload"]?.Text ?? "EN";
        var folder = Path.Combine(data, "sound_" + code.ToLowerInvariant());
        if (!StorageName.IsSafe(code) || !Directory.Exists(folder)) return clips;
        foreach (var (name, content) in Read(folder))
            if (Wave.Read(content) is { } wave) clips.TryAdd(Path.GetFileNameWithoutExtension(name), wave);
        return clips;
    }

    static IEnumerable<(string Name, byte[] Content)> ReadFolder(string folder)
    {
        foreach (var file in Directory.GetFiles(folder).Order(StringComparer.Ordinal))
        {
            var content = File.ReadAllBytes(file);
            Array.Reverse(content);
            yield return (Path.GetFileName(file), content);
        }
    }

    static List<(string Name, byte[] Content)> ReadBundle(string file)
    {
        try
        {
            var files = new List<(string, byte[])>();
            using var reader = new BinaryReader(new GZipStream(File.OpenRead(file), CompressionMode.Decompress));
            for (int left = reader.ReadInt32(); left > 0; left--)
            {
                var (name, length) = (reader.ReadString(), reader.ReadInt32());
                files.Add((name, reader.ReadBytes(length)));
                if (files[^1].Item2.Length != length) throw new EndOfStreamException();
            }
            return files;
        }
        catch (Exception damaged) when (damaged is InvalidDataException or EndOfStreamException or FormatException or ArgumentException) { throw new InvalidDataException($"{file} is no such pack, or damaged"); }
    }
}
