using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Pemko.Engine.Delivery;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>
/// Fetches packs that the store doesn't have from an address of the settings. Beside each archive lies a manifest, whose sixth line names the first 32 digits
/// of the archive's SHA-256 and whose eleventh its bytes. What has come is kept.
/// </summary>
public sealed class AWSBundleManager : Singleton<AWSBundleManager>, ITypeBundleManager
{
    const int HashLine = 5, SizeLine = 10, HashDigits = 32;
    const double SecondsBetweenNews = .1;

    long received;

    KeptPacks Kept => World.Service<KeptPacks>();

    public Routine CacheOrDownloadAssetBundle(AssetInfo assetInfo, string fullURL) => StartRoutine(Retrieve(assetInfo, fullURL));

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
    }

    IEnumerator<Wait> Retrieve(AssetInfo assetInfo, string address)
    {
        End(assetInfo, Kept.Open(assetInfo.Name), MyAssetBundleStatus.NetworkError);
        if (assetInfo.myAsset != null || !InternetConnectionController.Instance.IsInternetAvailable()) yield break;
        var manifest = Fetch(address + ".manifest");
        yield return Wait.Until(() => manifest.IsCompleted);
        End(assetInfo, null, MyAssetBundleStatus.Error);
        if (!TryRead(manifest.Result, out var hash, out long size)) yield break;
        var archive = Fetch(address);
        while (!archive.IsCompleted)
        {
            assetInfo.Progress = Math.Min(100, MathF.Round(100f * Interlocked.Read(ref received) / size));
            AssetBundleDownloader.Instance.FireDownloadProgressEvent(assetInfo);
            yield return Wait.Seconds(SecondsBetweenNews);
        }
        if (archive.Result is { } content && HashOf(content) == hash) End(assetInfo, Kept.Keep(assetInfo.Name, hash, content), MyAssetBundleStatus.Error);
    }

    static void End(AssetInfo assetInfo, ContentPack? pack, MyAssetBundleStatus otherwise)
    {
        assetInfo.myAsset = pack;
        assetInfo.Status = pack == null ? otherwise : MyAssetBundleStatus.Downloaded;
        assetInfo.ErrorDesc = pack == null ? otherwise.ToString() : "";
    }

    Task<byte[]?> Fetch(string address)
    {
        received = 0;
        return World.Device.Download(address, count => Interlocked.Exchange(ref received, count));
    }

    static string HashOf(byte[] content) => Convert.ToHexStringLower(SHA256.HashData(content))[..HashDigits];

    static bool TryRead(byte[]? manifest, out string hash, out long size)
    {
        (hash, size) = ("", 0);
        var lines = Encoding.UTF8.GetString(manifest ?? []).Split('\n');
        if (lines.Length <= SizeLine || !lines[0].Contains("ManifestFileVersion", StringComparison.Ordinal)) return false;
        hash = ValueOf(lines[HashLine]);
        return hash.Length == HashDigits && long.TryParse(ValueOf(lines[SizeLine]), CultureInfo.InvariantCulture, out size) && size > 0;
    }

    static string ValueOf(string line) => line[(line.IndexOf(':') + 1)..].Trim();
}
