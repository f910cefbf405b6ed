using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Asks once, when the game starts, for the packs that this device had before: first of all the voices.</summary>
public sealed class LoadingSceneLoadAssets : Singleton<LoadingSceneLoadAssets>
{
    const int GameLanguagePriority = 100;

    static readonly (string Flag, string Pack)[] known =
    [
        ("isNewPemkoRoomAvilable", AssetBundleManager.PemkoRoomRevampBundle),
        ("IsPemkogardenBundleDownloaded", AssetBundleManager.assetNamePemkoGardenBundle),
        ("IsModeAdded_39", AssetBundleManager.modeBundleName_2),
        ("IsModeAdded_34_35_36_38", AssetBundleManager.modeBundleName),
        ("IsModeAdded_40", AssetBundleManager.modeBundleName_3),
        ("IsModeAdded_41", AssetBundleManager.modeBundleName_3),
        ("IsModeAdded_42", AssetBundleManager.modeBundleName_2),
    ];

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
    }

    protected override void OnEnabled() => CallAfter(.1f, LoadBundleAfterDelay);

    public void LoadBundleAfterDelay()
    {
        var stored = World.Preferences;
        var isFirstStart = !stored.Has("OtherLanguageName");
        if (isFirstStart) stored.SetText("OtherLanguageName", AssetBundleManager.engBundleName);
        Fetch(new() { Name = stored.GetText("OtherLanguageName"), downloadPriority = GameLanguagePriority, isGameLanguage = !isFirstStart });
        DownloadImagesBundles();
    }

    public void DownloadImagesBundles()
    {
        foreach (var (flag, pack) in known)
            if (World.Preferences.GetInt(flag) == 1) Fetch(new() { Name = pack, isBackgroundDownload = true });
    }

    static void Fetch(AssetInfo request) => AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(request);
}
