using Pemko.Game.Catalogue.Files;
using Pemko.Game.Catalogue.Tables;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;

namespace Pemko.Game.Catalogue;

/// <summary>Which packs are on this device.</summary>
public sealed partial class CSVDataReader
{
    bool hasLostPack;

    /// <summary>All packs that the game fetches by itself.</summary>
    public List<AssetDelievryData> assetDeliveryDetails => field ??= PackTable.Read(World.Resources);

    /// <summary>The picture packs that were unpacked on this device.</summary>
    public List<DownloadData> downloadImageBundleList { get; } = [];

    /// <summary>Whether what the mode shows is on this device.</summary>
    public bool isimagebundledownloaded(int modeId)
    {
        if (PackModes.Of(modeId) is not { } row) return true;
        // A pack of an earlier version may lack the boards that joined it later.
        return row.IsPicturePack ? HasPicturePack(row.Pack) : AssetBundleManager.Instance.isBundleContains(row.Pack) && ModeTable.Of(modeId).IsThere;
    }

    /// <summary>Whether a recorded pack is as new as the game wants it.</summary>
    public bool CheckForVersionInDownloadBundle(int index)
    {
        if (index < 0 || index >= downloadImageBundleList.Count) return false;
        var record = downloadImageBundleList[index];
        return assetDeliveryDetails.Find(pack => pack.bundleName == record.AssetbundleId) is { } pack && record.BundleUpdateVersionCode >= pack.BundleUpdateVersionCode;
    }

    /// <summary>Whether a picture pack lies unpacked on this device, as new as the game wants it.</summary>
    internal bool HasPicturePack(string name) =>
        CheckForVersionInDownloadBundle(downloadImageBundleList.FindIndex(record => NameComparer.IsSame(record.AssetbundleId, name)));

    /// <summary>A pack has arrived: its modes can be played from now on.</summary>
    /// <param name="code">Its version; below 0 for a pack that is fetched again at every start.</param>
    public void AddDownloadedBundleToList(string name, int code)
    {
        if (code >= 0) RecordPack(name, code);
        foreach (var row in PackModes.All)
            if (NameComparer.IsSame(row.Pack, name) && row.Modes.Any(isimagebundledownloaded)) TurnOn(row);
    }

    void RecordPack(string name, int code)
    {
        var record = downloadImageBundleList.Find(known => NameComparer.IsSame(known.AssetbundleId, name));
        if (record == null) downloadImageBundleList.Add(record = new() { AssetbundleId = name });
        else KeepOnly(StoredTables());
        record.BundleUpdateVersionCode = code;
        XmlDataWriter.Instance.AddDownLoadImageBundleDetailsInXml(name, code.ToString());
    }

    /// <summary>A pack of which something is gone is fetched again, as if it had never come.</summary>
    void ReadPackRecords()
    {
        XmlDataReader.Instance.ReadDownloadDataXml(downloadImageBundleList);
        hasLostPack = downloadImageBundleList.RemoveAll(record => !SpriteGetter.Instance.IsWhole(record.AssetbundleId)) > 0;
        TakeStoredPacks();
    }

    /// <summary>A child who didn't play when a pack arrived still meets its pictures, and a catalogue that was lost comes back.</summary>
    void TakeStoredPacks()
    {
        var tables = StoredTables();
        foreach (var rows in tables)
        {
            if (Progress == null) Take(rows, true);
            else Merge(rows);
        }
        KeepOnly(tables);
        if (Progress is { } progress) randomModeIdList = [.. progress.ModeIdSequnce.Split(',')];
    }

    List<List<PictureRow>> StoredTables() => downloadImageBundleList.ConvertAll(record => MasterTable.Read(SpriteGetter.Instance.Table(record.AssetbundleId)));

    /// <summary>What an earlier version of the packs showed in a mode, and none shows now, goes; but a pack that has to be fetched again may still have it.</summary>
    void KeepOnly(List<List<PictureRow>> tables)
    {
        if (tables.Count == 0 || hasLostPack) return;
        var shown = (from rows in tables from row in rows from mode in row.Modes where mode.IsIn select (mode.Mode, row.Id)).ToHashSet();
        foreach (var walk in Progress?.modedetails ?? []) walk.ImageidList.RemoveAll(id => !shown.Contains((walk.ModeId, id)));
    }
}
