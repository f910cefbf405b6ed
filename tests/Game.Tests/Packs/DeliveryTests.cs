using Pemko.Engine.Delivery;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Tables;
using Pemko.Game.Home;
using Pemko.Game.Localisation;
using Pemko.Game.Packs;

namespace Pemko.Game.Tests.Packs;

/// <summary>Packs on their way through a store that is slow, fails or asks.</summary>
public sealed class DeliveryTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();
    readonly List<string> finished = [];

    public DeliveryTests()
    {
        Store.NeedsNetwork = true;
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(info => finished.Add($"{info.Name} {info.Status} {info.ErrorDesc}".Trim()));
    }

    static AssetBundleDownloader Queue => AssetBundleDownloader.Instance;

    static bool HasPictures => CSVDataReader.Instance.HasPicturePack("imagebundle1");

    PackStore Store => stage.World.PackStore;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_most_urgent_pack_overtakes_those_that_wait()
    {
        stage.Until(() => HasPictures);
        finished.Clear();
        Store.BytesPerSecond = 1e6f;
        Queue.SetAssetPackInQueueForDownload(new() { Name = "speechfounder" });
        Queue.SetAssetPackInQueueForDownload(new() { Name = "zbeducation" });
        Queue.SetAssetPackInQueueForDownload(new() { Name = "modebundle_40" });
        Queue.SetAssetPackInQueueForDownload(new() { Name = "modebundle_40" });
        Queue.SetAssetPackInQueueForDownload(new() { Name = "sound_de", downloadPriority = 10 });
        Queue.SetAssetPackInQueueForDownload(new() { Name = "sound_en" });
        stage.Until(() => Queue.lstAssetPackDownloadQueue.Count == 0);
        Assert.Equal(["sound_en Downloaded", "speechfounder Downloaded", "sound_de Downloaded", "zbeducation Downloaded", "modebundle_40 Downloaded"], finished);
    }

    [Fact]
    public void Pictures_and_voices_come_as_soon_as_there_is_a_network()
    {
        Store.Trouble = DeliveryError.NetworkError;
        LocaleManager.Instance.ChangeLocale("FR");
        stage.Wait(60);
        Assert.Contains("imagebundle1 Error NetworkError", finished);
        Assert.InRange(finished.Count, 2, 15);
        Store.Trouble = DeliveryError.NoError;
        stage.Until(() => HasPictures && AssetBundleManager.Instance.currentLangBundle?.Name == "sound_fr", 15);
        Assert.NotEmpty(CSVDataReader.Instance.GetImageId_new(2, 1));
    }

    [Fact]
    public void The_way_to_the_friends_room_opens_again_when_its_pack_did_not_come()
    {
        stage.Until(() => HasPictures);
        Store.Trouble = DeliveryError.NetworkError;
        AssetBundleManager.Instance.IsPemkoRoomRevampBundleDownloadRequest = true;
        MainScreen.Instance!.onPemkoRoom();
        Queue.SetAssetPackInQueueForDownload(new() { Name = AssetBundleManager.PemkoRoomRevampBundle });
        Assert.True(MainScreen.Instance.ProgressIconPemkoRoom!.Active);
        stage.Until(() => Queue.lstAssetPackDownloadQueue.Count == 0, 5);
        Assert.Equal((false, true), (MainScreen.Instance.ProgressIconPemkoRoom.Active, MainScreen.Instance.DownloadIconPemkoRoom!.Active));
    }

    [Fact]
    public void Something_that_fails_at_a_new_language_keeps_no_pack_from_coming()
    {
        stage.Until(() => HasPictures);
        stage.Allow(nameof(Stubborn));
        new SceneObject("Broken").Add<Stubborn>();
        AssetBundleManager.Instance.ChooseLanguage("FR");
        Queue.SetAssetPackInQueueForDownload(new() { Name = "speechfounder" });
        stage.Until(() => finished.Contains("speechfounder Downloaded"), 10);
        Assert.Equal(("FR", "sound_fr"), (LocaleManager.CurrentCode, AssetBundleManager.Instance.currentLangBundle?.Name));
    }

    /// <summary>What lies beside the program waits for nothing, not even for a network; what comes over one leaves the first start to the child.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_activities_are_there_at_the_first_start(bool needsNetwork)
    {
        Store.NeedsNetwork = needsNetwork;
        stage.Device.IsOnline = false;
        stage.Wait(15);
        Assert.Equal(needsNetwork ? PackModes.All.SelectMany(pack => pack.Modes).Order() : [], CSVDataReader.Instance.modeIdList.Except(CSVDataReader.Instance.ListOfEnableModeId).Order());
    }

    [Theory]
    [InlineData(true, "speechfounder Downloaded")]
    [InlineData(false, "speechfounder Error NetworkRestricted")]
    public void A_family_decides_about_its_mobile_data(bool allowed, string expected)
    {
        stage.Until(() => HasPictures);
        (Store.AsksForMobileData, Store.AllowsMobileData) = (true, allowed);
        Queue.SetAssetPackInQueueForDownload(new() { Name = "speechfounder" });
        stage.Until(() => Queue.lstAssetPackDownloadQueue.Count == 0, 5);
        Assert.Equal(expected, finished[^1]);
    }

    sealed class Stubborn : Component
    {
        protected override void OnEnabled() => LocaleManager.OnLocaleChangedEvent.Hear(Refuse);

        void Refuse(Locale language) => throw new InvalidOperationException($"I don't speak {language.languageName}");
    }
}
