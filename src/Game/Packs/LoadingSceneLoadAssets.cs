using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Asks once, when the game starts, for the packs that this device had before: first of all the voices.</summary>
public sealed class LoadingSceneLoadAssets : Singleton<LoadingSceneLoadAssets>
{
    const int GameLanguagePriority = 100;
    const string Voices = "OtherLanguageName";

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

    protected override void OnEnabled()
    {
        ODRPatchManager.Instance.readPatchBundleData();
        CallAfter(.1f, LoadBundleAfterDelay);
    }

    public void LoadBundleAfterDelay()
    {
        var stored = World.Preferences;
        var isFirstStart = !stored.Has(Voices);
        if (isFirstStart || stored.GetText(Voices) == "englishsound_en") stored.SetText(Voices, AssetBundleManager.engBundleName);
        Fetch(new() { Name = stored.GetText(Voices), downloadPriority = GameLanguagePriority, isGameLanguage = !isFirstStart });
        DownloadImagesBundles();
    }

    public void DownloadImagesBundles()
    {
        foreach (var pack in World.Preferences.GetText("ExtractedLanguageBundles").Split(',', StringSplitOptions.RemoveEmptyEntries))
            Fetch(new() { Name = pack, isBackgroundDownload = true, isODRPatchBundle = true });
        foreach (var (flag, pack) in known)
            if (World.Preferences.GetInt(flag) == 1) Fetch(new() { Name = pack, isBackgroundDownload = true });
    }

    static void Fetch(AssetInfo request) => AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(request);
}
