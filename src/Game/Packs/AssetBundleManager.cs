using Pemko.Engine.Delivery;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>
/// All packs that arrived in this run. What lies in one is then found by name like everything built in, and never takes its place.
/// <c>AssetBundleManager.Voices.cs</c> has the voices, <c>AssetBundleManager.Arrivals.cs</c> what arriving packs set off.
/// </summary>
public sealed partial class AssetBundleManager : Singleton<AssetBundleManager>
{
    public const string engBundleName = "sound_en", assetNameSpeech = "speechfounder", assetNameMoreAppsBanner = "moreappsbanner";
    public const string assetNamePemkoGardenBundle = "pemkogarden", PemkoRoomRevampBundle = "pemkoroomrewamp";
    public const string modeBundleName = "modebundle_34_35_36_38", modeBundleName_2 = "modebundle_39", modeBundleName_3 = "modebundle_40";

    /// <summary>By their names; nothing leaves again.</summary>
    public Dictionary<string, AssetInfo> dictDownloadedBundles { get; } = [];

    static AssetBundleDownloader Queue => AssetBundleDownloader.Instance;

    static Preferences Stored => World.Current.Preferences;

    /// <summary>What lies beside the program can always be had; the rest while there is a network, and room for it.</summary>
    public static bool CanFetch(float megabytes = 0) => !IsFar || InternetConnectionController.Instance.IsInternetAvailable() && HasRoom(megabytes);

    public static bool HasRoom(float megabytes) => !IsFar || !ConstantData.ISRunningLowMemory(megabytes);

    /// <summary>Packs come over a network: then the first starts belong to the child, and a large pack waits until there is room.</summary>
    internal static bool IsFar => World.Current.PackStore.NeedsNetwork;

    public bool isBundleContains(string assetName) => assetName != "" && dictDownloadedBundles.ContainsKey(assetName);

    /// <summary>None when it has not arrived.</summary>
    public ContentPack? GetAssetBundle(string assetName) => dictDownloadedBundles.GetValueOrDefault(assetName)?.myAsset;

    /// <summary>The founder's words to parents; asks for them when they are missing.</summary>
    public bool IsSpeechBundleDownloaded()
    {
        if (isBundleContains(assetNameSpeech)) return true;
        if (CanFetch()) DownloadSpeechBundle();
        return false;
    }

    public void DownloadSpeechBundle()
    {
        if (ConstantData.IsSpeechAvailable) Fetch(assetNameSpeech);
    }

    public SoundClip? GetAssetBundleSoundForSpeech(string SoundName) =>
        isBundleContains(assetNameSpeech) ? World.Sounds.Find($"{assetNameSpeech}/{SoundName}") : null;

    public void DownloadBannerBundle() => Fetch(assetNameMoreAppsBanner);

    /// <summary>Name of the picture, or none when the pack is missing or has no such picture.</summary>
    public string? GetAssetBundleImageForBanner(string BannerName)
    {
        var name = $"{assetNameMoreAppsBanner}/{BannerName.ToLowerInvariant()}";
        return isBundleContains(assetNameMoreAppsBanner) && World.Resources.Has($"Texture/{name}") ? name : null;
    }

    internal void Register(AssetInfo assetInfo)
    {
        if (!dictDownloadedBundles.TryAdd(assetInfo.Name, assetInfo)) return;
        // Picture packs are unpacked instead.
        if (assetInfo.Category != AssetCategory.NewModesImages) World.Resources.Add(assetInfo.myAsset!.Place, replaces: false);
    }

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(OnDownloadedAssetBundle);
        LocaleManager.OnLocaleChangedEvent.Hear(OnLocaleChanged);
        CallAfter(.5f, LoadSoundBundle);
    }

    static void Fetch(string name, int priority = 0) => Queue.SetAssetPackInQueueForDownload(new() { Name = name, downloadPriority = priority });
}
