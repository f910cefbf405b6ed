namespace Pemko.Game.Catalogue;

/// <summary>A picture pack that has arrived, and which version of it.</summary>
public sealed class DownloadData
{
    public string AssetbundleId { get; set; } = "";
    public int BundleUpdateVersionCode { get; set; }
}
