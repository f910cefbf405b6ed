using System.Text.Json;

namespace Pemko.Workshop.Packs;

/// <summary>Lists loose files by their kind, for whoever makes a pack of them.</summary>
static class PseudoAssetBundleCreator
{
    static readonly JsonSerializerOptions indented = new() { WriteIndented = true };

    static readonly (string Folder, string Type)[] kinds = [("Textures", "texture"), ("Audio", "audio"), ("Models", "model")];

    /// <summary>Of the folder "Assets" in <paramref name="folder"/>, into a file "manifest.json" beside it.</summary>
    public static void CreateManifest(string folder)
    {
        var (manifest, assets) = (new AssetManifest([]), Path.Combine(folder, "Assets"));
        if (!Directory.Exists(assets)) throw new DirectoryNotFoundException($"there is no folder {assets}");
        foreach (var (name, type) in kinds) AddAssetsToManifest(Path.Combine(assets, name), type, manifest);
        using var file = new FileStream(Path.Combine(folder, "manifest.json"), FileMode.CreateNew);
        JsonSerializer.Serialize(file, manifest, indented);
    }

    static void AddAssetsToManifest(string folderPath, string assetType, AssetManifest manifest)
    {
        if (Directory.Exists(folderPath))
            manifest.assets.AddRange(Directory.GetFiles(folderPath).Order(StringComparer.Ordinal).Select(file => new AssetData(assetType, file, Path.GetFileNameWithoutExtension(file))));
        else Console.WriteLine($"Folder not found: {folderPath}");
    }

    sealed record AssetManifest(List<AssetData> assets);

    sealed record AssetData(string type, string path, string name);
}
