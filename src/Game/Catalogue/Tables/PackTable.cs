using Pemko.Game.Packs;

namespace Pemko.Game.Catalogue.Tables;

/// <summary>The packs that the game fetches by itself, and how important each is.</summary>
static class PackTable
{
    public static List<AssetDelievryData> Read(ResourceLibrary files)
    {
        var versions = files.Json<Dictionary<string, PackVersion>>("DataFiles/PackVersions") ?? [];
        AssetDelievryData Pack(int id, string name, int priority) => new(id, name, priority, versions.GetValueOrDefault(name)?.version ?? 0);
        return
        [
            Pack(1, "imagebundle1", 0),
            Pack(2, "imagebundle2", 1),
            Pack(3, "imagebundle3", 2),
            Pack(4, "imagebundle4", 3),
            Pack(5, "imagebundle5", 4),
            Pack(6, AssetBundleManager.modeBundleName, 5),
            Pack(7, AssetBundleManager.modeBundleName_2, 7),
            Pack(8, AssetBundleManager.modeBundleName_3, 6),
        ];
    }
}
