using Pemko.Game.Catalogue.Files;
using Pemko.Game.Family;

namespace Pemko.Game.Catalogue;

/// <summary>What the catalogue stores: its pictures, and each child's way through them.</summary>
public sealed partial class CSVDataReader
{
    public JsonParser JsonParser => field ??= new(this);

    public void SaveJson_image(byte[] json) => Save("ImageDetails.json", json);

    public void SaveJson(byte[] json) => Save(ChildFiles.ProgressOf(Child.CurrentActiveChildName), json);

    /// <summary>The report of the present child, then the modes that the child doesn't know yet.</summary>
    public void AddDataInReportCardList()
    {
        ReportCardController.Instance._ReportCardDataList = [.. JsonParser.Read<ReportCardData>(ChildFiles.ReportCardOf(Child.CurrentActiveChildName)) ?? []];
        addmodeidentry();
    }

    void SaveCatalogue() => SaveJson_image(JsonHelper.ToJson(allImagesIdData));

    internal void SaveProgress() => SaveJson(JsonHelper.ToJson(allModeDetailsList));

    /// <summary>At the start: the pictures known so far, and the present child's way.</summary>
    void LoadStored()
    {
        JsonParser.ParseJson();
        JsonParser.ParseJson_mode();
        CallAfter(.3f, AddDataInReportCardList);
    }

    void Save(string file, byte[] json) => World.Storage.Write(file, json);
}
