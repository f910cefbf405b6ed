using Pemko.Engine.Delivery;

namespace Pemko.Game.Packs;

/// <summary>One request for a pack. Whoever asks, the queue, the source and the listeners all hold this same record.</summary>
public sealed class AssetInfo
{
    /// <summary>What arrived; none before that and after an error.</summary>
    public ContentPack? myAsset { get; set; }

    public string Name { get; init; } = "";

    /// <summary>The highest comes first: 100 the voices of the family's language, 10 a language that was just chosen, 0 everything else.</summary>
    public int downloadPriority { get; init; }

    /// <summary>From 0 to 100.</summary>
    public float Progress { get; set; }

    /// <summary>Bytes, when the source announces them.</summary>
    public float DownloadTotalSize { get; set; }
    public MyAssetBundleStatus Status { get; set; } = MyAssetBundleStatus.Waiting;

    /// <summary>The name of the error; for the log, never for a screen.</summary>
    public string ErrorDesc { get; set; } = "";

    /// <summary>Nobody waits for it, so no screen tells that it failed.</summary>
    public bool isBackgroundDownload { get; init; }

    /// <summary>The voices of the language that the game had when it was closed.</summary>
    public bool isGameLanguage { get; init; }

    /// <summary>Fetched even when the pack is there already.</summary>
    public bool isODRPatchBundle { get; init; }

    /// <summary>A newer version of a pack that the device has.</summary>
    public bool isPatchBundleUpdate { get; init; }

    public AssetCategory Category => PackNames.CategoryOf(Name);

    /// <summary>The word by which the queue finds the source.</summary>
    public string URL => URLManager.Instance.getAWSURLByAssetCategory(this);
}
