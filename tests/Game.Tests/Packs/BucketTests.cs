using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Pemko.Engine.Testing;
using Pemko.Game.Packs;

namespace Pemko.Game.Tests.Packs;

/// <summary>Packs that the store doesn't have come from an address.</summary>
public sealed class BucketTests : IDisposable
{
    const string Address = "https://packs.example.org/jigsawimages";

    readonly string family = Directory.CreateTempSubdirectory("pemko-").FullName;

    public void Dispose() => Directory.Delete(family, recursive: true);

    /// <summary>And it is there without a network from then on.</summary>
    [Fact]
    public void Only_pictures_sounds_and_tables_of_a_pack_are_kept_and_only_in_its_folder()
    {
        var archive = Archive("Cow.svg", "Sounds/moo.ogg", "../../evil.svg", "/evil.svg", "Prefabs/Evil.scene", "evil.exe");
        Assert.Equal(["Cow.svg", "Sounds/moo.ogg"], Retrieve(archive, HashOf(archive)).myAsset!.Names);
        Assert.DoesNotContain(Directory.GetFiles(family, "*", SearchOption.AllDirectories), file => file.Contains("vil", StringComparison.Ordinal));
        Assert.Equal(["Cow.svg", "Sounds/moo.ogg"], Retrieve(null, "").myAsset!.Names);
    }

    [Fact]
    public void A_pack_that_was_changed_on_its_way_is_refused()
    {
        var info = Retrieve(Archive("Cow.svg"), HashOf(Archive("Pig.svg")));
        Assert.Equal((null, MyAssetBundleStatus.Error), (info.myAsset, info.Status));
    }

    AssetInfo Retrieve(byte[]? archive, string hash)
    {
        using var stage = Stage.Start(new StageSettings { Data = family, Online = archive != null });
        if (archive != null)
        {
            stage.Device.Web[Address] = archive;
            stage.Device.Web[Address + ".manifest"] = Encoding.UTF8.GetBytes($"ManifestFileVersion: 0\n\n\n\n\nHash: {hash}\n\n\n\n\nSize: {archive.Length}\n");
        }
        var info = new AssetInfo { Name = "jigsawimages" };
        AWSBundleManager.Instance.CacheOrDownloadAssetBundle(info, Address);
        stage.Wait(1);
        return info;
    }

    static string HashOf(byte[] content) => Convert.ToHexStringLower(SHA256.HashData(content))[..32];

    static byte[] Archive(params string[] files)
    {
        using var content = new MemoryStream();
        using (var archive = new ZipArchive(content, ZipArchiveMode.Create))
            foreach (var file in files)
                using (var entry = archive.CreateEntry(file).Open()) entry.Write("content"u8);
        return content.ToArray();
    }
}
