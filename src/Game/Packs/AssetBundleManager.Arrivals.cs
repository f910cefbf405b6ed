using Pemko.Game.Home;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

public sealed partial class AssetBundleManager
{
    const string RoomIsThere = "isNewPemkoRoomAvilable", GardenIsThere = "IsPemkogardenBundleDownloaded", BannersAreThere = "isMoreAppsBannerBundleDownloaded";

    /// <summary>The home screen asked for the characters' room.</summary>
    public bool IsPemkoRoomRevampBundleDownloadRequest { get; set; }

    public void LoadPemkoGardenBundle() => Fetch(assetNamePemkoGardenBundle);

    public IEnumerator<Wait> LoadPemkoRoomRevampBundle(float delay)
    {
        yield return Wait.Seconds(delay);
        Fetch(PemkoRoomRevampBundle);
    }

    /// <summary>The rooms of Pemko and his friends have arrived.</summary>
    public static bool IsRoomThere => Stored.GetInt(RoomIsThere) == 1;

    /// <summary>A family that had the garden before gets it again, whatever room there is.</summary>
    internal static bool MayFetchGarden => HasRoomForMore || Stored.GetInt(GardenIsThere) == 1;

    static bool HasRoomForMore => CanFetch(ConstantData.storageReuiredPemkoGarden);

    /// <summary>Room and garden are large: the first launch does without them where they come over a network.</summary>
    void FetchRoom()
    {
        if (IsPemkoRoomRevampBundleDownloadRequest || IsFar && Stored.GetInt("launchCount", 1) <= 1) return;
        if (HasRoomForMore || Stored.GetInt(RoomIsThere) == 1) StartRoutine(LoadPemkoRoomRevampBundle(1));
    }

    void OnDownloadedAssetBundle(AssetInfo info)
    {
        var hasArrived = info.Status == MyAssetBundleStatus.Downloaded;
        if (info.Category == AssetCategory.LanguagePack) OnVoicesArrived(info);
        else if (info.Name == PemkoRoomRevampBundle) OnRoomArrived(hasArrived);
        else if (hasArrived && info.Name == assetNamePemkoGardenBundle) OnGardenArrived();
        else if (hasArrived && info.Category == AssetCategory.MoreAppsBundle) Stored.SetInt(BannersAreThere, 1);
    }

    static void OnGardenArrived()
    {
        Stored.SetInt(GardenIsThere, 1);
        Stored.SetInt("IsPemkoGardenDownloaded", 1);
    }

    /// <summary>The home screen's button shows at once whether a child can go there.</summary>
    void OnRoomArrived(bool hasArrived)
    {
        if (hasArrived)
        {
            Stored.SetInt(RoomIsThere, 1);
            Stored.SetInt("PemkoRoomPatchDownloaded", 0);
        }
        else IsPemkoRoomRevampBundleDownloadRequest = false;
        MainScreen.Instance?.onPemkoRoom();
        if (hasArrived && MayFetchGarden) LoadPemkoGardenBundle();
    }
}
