using System.Text;
using Pemko.Engine.Testing;
using Pemko.Game.Packs;

namespace Pemko.Game.Tests.Packs;

public sealed class PatchTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();

    static ODRPatchManager Patches => ODRPatchManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Only_packs_with_a_newer_version_are_fetched_and_an_old_file_goes()
    {
        Patches.writePatchBundleData("modebundle_39", 3);
        Patches.writePatchBundleData("modebundle_40", 3);
        Patches.writePatchBundleData("pemkogarden", 3);
        stage.World.Storage.Write("pemkogarden", [1]);
        Patches.readPatchBundleData();
        Patches.lstUpdateRequiredBundles.AddRange([new("modebundle_39", 0, 3), new("modebundle_40", 0, 4), new("pemkogarden", 0, 4)]);
        Patches.ExecuteODRPatch();
        Assert.Equal(["modebundle_40"], AssetBundleDownloader.Instance.lstAssetPackDownloadQueue.Where(info => info.isPatchBundleUpdate).Select(info => info.Name));
        Assert.Null(stage.World.Storage.Read("pemkogarden"));
        Assert.DoesNotContain("modebundle", Encoding.UTF8.GetString(stage.World.Storage.Read("BundlePatchData.xml")!));
    }
}
