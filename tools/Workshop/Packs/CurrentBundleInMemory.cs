using System.IO.Compression;
using System.Text.Json;
using Pemko.Engine.Device;

namespace Pemko.Workshop.Packs;

/// <summary>Packs made of loose files: one compressed file, or the folder that <see cref="AssetBundleExtracter"/> leaves.</summary>
static class CurrentBundleInMemory
{
    /// <summary>How many files there are, then for each its name, its length and its bytes. What is missing is left out.</summary>
    public static int CreatePseudoAssetBundle(string bundle, IEnumerable<string> filePaths)
    {
        string[] files = [.. filePaths.Where(File.Exists)];
        using var writer = new BinaryWriter(new GZipStream(File.Create(bundle), CompressionLevel.Optimal));
        writer.Write(files.Length);
        foreach (var file in files)
        {
            var content = File.ReadAllBytes(file);
            writer.Write(Path.GetFileName(file));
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
        var stored = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(Path.Combine(data, "preferences.json")))!;
        var code = stored.TryGetValue("GameLanguageAfterDownload", out var language) ? language.GetString()! : "EN";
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

    static IEnumerable<(string Name, byte[] Content)> ReadBundle(string file)
    {
        using var reader = new BinaryReader(new GZipStream(File.OpenRead(file), CompressionMode.Decompress));
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            var (name, length) = (reader.ReadString(), reader.ReadInt32());
            var content = length < 0 ? [] : reader.ReadBytes(length);
            if (content.Length != length) throw new InvalidDataException($"{file} is damaged");
            yield return (name, content);
        }
    }
}
