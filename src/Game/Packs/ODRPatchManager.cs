using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>Remembers at which version packs were patched, and fetches those of which there is a newer one.</summary>
public sealed class ODRPatchManager : Singleton<ODRPatchManager>
{
    const string PatchFileName = "BundlePatchData.xml", Root = "PatchInfo", Entry = "BundleDetails";

    /// <summary>What tells that a pack is new to the device, for packs that were once stored as one file.</summary>
    static readonly Dictionary<string, string> flags = new()
    {
        [AssetBundleManager.PemkoRoomRevampBundle] = "isNewPemkoRoomAvilable",
        [AssetBundleManager.assetNamePemkoGardenBundle] = "ISPemkoGardenOpen",
    };

    /// <summary>Packs whose newest version is to be compared.</summary>
    public List<BundleData> lstUpdateRequiredBundles { get; } = [];

    public List<BundleData> lstBundleDetails { get; private set; } = [];

    public void readPatchBundleData()
    {
        var file = XMLParser.ParseXML(PatchFileName, XMLParser.FileLocation.PersistantResource, true);
        lstBundleDetails = [.. (file?.Root?.Elements(Entry) ?? []).Select(Read)];
    }

    public void writePatchBundleData(string bundleName, int downloadedOnCode)
    {
        int known = lstBundleDetails.FindIndex(bundle => bundle.BundleName == bundleName);
        if (known < 0) lstBundleDetails.Add(new(bundleName, downloadedOnCode, 0));
        else lstBundleDetails[known] = lstBundleDetails[known] with { codeOfDownloaded = downloadedOnCode };
        SavePatchBundleData();
    }

    public void SavePatchBundleData() => XMLParser.SaveXML(new(new XElement(Root, lstBundleDetails.Select(Write))), PatchFileName, true);

    public void ExecuteODRPatch()
    {
        foreach (var wanted in lstUpdateRequiredBundles)
        {
            if (lstBundleDetails.Exists(known => known.BundleName == wanted.BundleName && known.codeOfDownloaded >= wanted.codeOfUpdate)) continue;
            if (PackNames.CategoryOf(wanted.BundleName) is AssetCategory.CharacterConnection or AssetCategory.NewModes && World.Storage.Read(wanted.BundleName) != null)
                Forget(wanted.BundleName);
            else AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = wanted.BundleName, isBackgroundDownload = true, isPatchBundleUpdate = true });
        }
        SavePatchBundleData();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
        readPatchBundleData();
    }

    static BundleData Read(XElement entry) => new((string?)entry.Attribute("BundleName") ?? "", Number(entry, "codeOfDownloaded"), Number(entry, "codeOfUpdate"));

    static int Number(XElement entry, string name) => int.TryParse((string?)entry.Attribute(name), out int number) ? number : 0;

    static XElement Write(BundleData bundle) => new(Entry,
        new XAttribute("BundleName", bundle.BundleName), new XAttribute("codeOfDownloaded", bundle.codeOfDownloaded), new XAttribute("codeOfUpdate", bundle.codeOfUpdate));

    /// <summary>The old pack goes; the game asks for the new one when it is needed.</summary>
    void Forget(string name)
    {
        World.Storage.Delete(name);
        lstBundleDetails.RemoveAll(bundle => bundle.BundleName == name);
        if (flags.TryGetValue(name, out var flag)) World.Preferences.SetInt(flag, 0);
    }
}
