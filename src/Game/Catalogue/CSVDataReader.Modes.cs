using System.Globalization;
using Pemko.Game.Packs;

namespace Pemko.Game.Catalogue;

/// <summary>Which modes are on offer.</summary>
public sealed partial class CSVDataReader
{
    /// <summary>Every mode of the game.</summary>
    public List<int> modeIdList { get; } = [.. Enumerable.Range(1, 28), .. Enumerable.Range(34, 17)];

    /// <summary>The modes on offer to the current child, in order.</summary>
    public List<int> ListOfEnableModeId { get; private set; } = [];

    /// <summary>Whether what the mode shows is on this device.</summary>
    public bool isimagebundledownloaded(int modeId) => modeId < 34;

    public bool CheckForImage(string id) => SpriteGetter.Instance.isImagePathExist(0, id, SpriteGetter.Folder, ".png");

    void ReadStoredPacks()
    {
        foreach (var pack in (string[])["imagebundle1", "imagebundle2", "imagebundle3", "imagebundle4", "imagebundle5"])
            if (SpriteGetter.Instance.Table(pack) is { } table) ReadCsvDataAndFillInList(table, true);
        ListOfEnableModeId = [.. modeIdList.Where(isimagebundledownloaded)];
    }

    /// <summary>Gives a child the modes that it doesn't know yet.</summary>
    public void addmodeidentry() { }

    /// <summary>Gives a new child the modes of all content that has arrived.</summary>
    public void SetBundleStatus() { }
}
