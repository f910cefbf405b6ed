using Pemko.Engine.Delivery;

namespace Pemko.Game.Packs;

/// <summary>Fetches packs from the store.</summary>
public sealed class PADBundleManager : PackSource<PADBundleManager>
{
    const double SecondsBetweenNews = .1;

    /// <summary>To see how the game gets along with it, scripts make it slow or let it fail.</summary>
    public PackStore Store => World.Service<PackStore>();

    protected override IEnumerator<Wait> Retrieve(AssetInfo assetInfo, string address)
    {
        var delivery = Store.Retrieve(assetInfo.Name);
        StartRoutine(ShowProgress(delivery, assetInfo));
        while (!delivery.IsDone)
        {
            if (delivery.Status == DeliveryStatus.WaitingForWifi && !Store.ConfirmMobileData()) delivery.Refuse();
            yield return Wait.Frame;
        }
        assetInfo.myAsset = delivery.Pack;
        assetInfo.Status = delivery.Pack == null ? MyAssetBundleStatus.Error : MyAssetBundleStatus.Downloaded;
        if (delivery.Pack != null) yield break;
        assetInfo.ErrorDesc = delivery.Error.ToString();
        World.Log.Info($"The pack {assetInfo.Name} did not arrive: {assetInfo.ErrorDesc}");
    }

    IEnumerator<Wait> ShowProgress(PackDelivery delivery, AssetInfo assetInfo)
    {
        while (!delivery.IsDone)
        {
            assetInfo.Progress = MathF.Min(100, MathF.Round(delivery.Progress * 100, MidpointRounding.ToEven));
            AssetBundleDownloader.Instance.FireDownloadProgressEvent(assetInfo);
            yield return Wait.Seconds(SecondsBetweenNews);
        }
    }
}
