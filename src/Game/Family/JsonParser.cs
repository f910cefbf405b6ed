using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Family;

/// <summary>Reads back what the catalogue stores.</summary>
public sealed class JsonParser(CSVDataReader catalogue)
{
    /// <summary>Pictures that must not turn up in a mode any more.</summary>
    static readonly (int Mode, string Picture)[] withdrawn = [(1, "Giraffe"), (2, "food8"), (13, "vehicle37")];

    public void ParseJson()
    {
        if (Read<ImgaeDetails_1>("ImageDetails.json") is not { } pictures) return;
        catalogue.allImagesIdData.Clear();
        catalogue.allImagesIdData.AddRange(pictures);
        catalogue.FindPicturesByName();
    }

    /// <summary>At the start. A child without a way of its own begins where the first child is.</summary>
    public void ParseJson_mode()
    {
        if (!Load(MultiUserController.Instance.CurrentActiveChildName) && Load(MultiUserController.DefaultChildName)) Save();
        Withdraw();
    }

    /// <summary>After another child took over. One without a way of its own goes on where the last one is.</summary>
    public void ParseJson_mode_1()
    {
        if (!Load(MultiUserController.Instance.CurrentActiveChildName)) Save();
        Withdraw();
    }

    /// <summary>None when the file is missing or nothing of it can be read.</summary>
    internal static List<T>? Read<T>(string file) => World.Current.Storage
        .Load(file, content => content.Length == 0 ? [] : JsonHelper.FromJson<T>(content), World.Current.Log, "a JSON file");

    bool Load(string child)
    {
        if (Read<Modedetails_master>(ChildFiles.ProgressOf(child)) is not { } records) return false;
        catalogue.allModeDetailsList.Clear();
        catalogue.allModeDetailsList.AddRange(records);
        return true;
    }

    void Save()
    {
        if (catalogue.allModeDetailsList.Count > 0) catalogue.SaveJson(JsonHelper.ToJson(catalogue.allModeDetailsList));
    }

    void Withdraw()
    {
        foreach (var (mode, picture) in withdrawn)
            catalogue.allModeDetailsList.FirstOrDefault()?.modedetails.Find(entry => entry.ModeId == mode)?.ImageidList.Remove(picture);
    }
}
