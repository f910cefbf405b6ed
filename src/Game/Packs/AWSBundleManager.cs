using System.Text;
using Pemko.Engine.Delivery;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>
/// Fetches packs that the store doesn't have from an address of the settings. Beside each archive lies a manifest, whose sixth line names the first 32 digits
/// of the archive's SHA-256 and whose eleventh its bytes. What has come is kept.
/// </summary>
public sealed class AWSBundleManager : PackSource<AWSBundleManager>
{
    const int HashLine = 5, SizeLine = 10, MostOfManifest = 1 << 16;
    const double SecondsBetweenNews = .1;

    long received;

    static bool IsOnline => InternetConnectionController.Instance.IsInternetAvailable();

    KeptPacks Kept => World.Service<KeptPacks>();

    protected override IEnumerator<Wait> Retrieve(AssetInfo assetInfo, string address)
    {
        End(assetInfo, Kept.Open(assetInfo.Name), MyAssetBundleStatus.NetworkError);
        if (assetInfo.myAsset != null || !IsOnline) yield break;
        var manifest = Fetch(address + ".manifest", MostOfManifest);
        yield return Wait.Until(() => manifest.IsCompleted);
        End(assetInfo, null, MyAssetBundleStatus.Error);
        if (!TryRead(manifest.Result, out var hash, out long size)) yield break;
        assetInfo.DownloadTotalSize = size;
        var archive = Fetch(address, size);
        while (!archive.IsCompleted)
        {
            if (!IsOnline && !assetInfo.isBackgroundDownload)
            {
                End(assetInfo, null, MyAssetBundleStatus.NetworkError);
                break;
            }
            assetInfo.Progress = Percent(Interlocked.Read(ref received), size);
            AssetBundleDownloader.Instance.FireDownloadProgressEvent(assetInfo);
            yield return Wait.Seconds(SecondsBetweenNews);
        }
        yield return Wait.Until(() => archive.IsCompleted);         // it may come all the same
        if (archive.Result is not { } content) yield break;
        var pack = Kept.Keep(assetInfo.Name, hash, content);
        yield return Wait.Until(() => pack.IsCompleted);
        End(assetInfo, pack.Result, MyAssetBundleStatus.Error);
    }

    static void End(AssetInfo assetInfo, ContentPack? pack, MyAssetBundleStatus otherwise)
    {
        assetInfo.myAsset = pack;
        assetInfo.Status = pack == null ? otherwise : MyAssetBundleStatus.Downloaded;
        assetInfo.ErrorDesc = pack == null ? otherwise.ToString() : "";
    }

    Task<byte[]?> Fetch(string address, long most)
    {
        received = 0;
        return World.Device.Download(address, most, count => Interlocked.Exchange(ref received, count));
    }

    /// <summary>Only whole kilobytes count as received.</summary>
    static float Percent(long bytes, long all) => Math.Min(100, MathF.Round(100 * (bytes >> 10) / (all / 1024f)));

    static bool TryRead(byte[]? manifest, out string hash, out long size)
    {
        (hash, size) = ("", 0);
        var lines = Encoding.UTF8.GetString(manifest ?? []).Split('\n');
        if (lines.Length <= SizeLine || !lines[0].Contains("ManifestFileVersion", StringComparison.Ordinal)) return false;
        hash = ValueOf(lines[HashLine]);
        return hash.Length == KeptPacks.HashDigits && long.TryParse(ValueOf(lines[SizeLine]), out size) && size > 0;
    }

    static string ValueOf(string line) => line[(line.IndexOf(':') + 1)..].Trim();
}
