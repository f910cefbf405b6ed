using Pemko.Game.Catalogue.Tables;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue;

/// <summary>What the tables say about a picture.</summary>
public sealed partial class CSVDataReader
{
    readonly Dictionary<string, ImgaeDetails_1> pictures = new(NameComparer.Instance);

    /// <summary>Merges the table of a pack into the catalogue. What it says of a known picture holds from now on; a mode never loses a picture.</summary>
    public void ReadCsvDataAndFillInList(string text, bool IsUpdate)
    {
        if (Progress == null || IsUpdate) Take(MasterTable.Read(text), IsUpdate);
    }

    public void ReadCatgeoryDetailsCsv(string text)
    {
        categoryDetailsList.Clear();
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var fields = line.Split(',');
            if (categoryDetailsList.Exists(row => NameComparer.IsSame(row.mainCategory, fields[0]))) continue;
            categoryDetailsList.Add(new(fields[0].Trim(), [.. fields[1..]]));
        }
    }

    /// <summary>How the picture may be cut, 0: in any way.</summary>
    public int GetShapeIdS(string id) =>
        Picture(id) is { } picture && HasValue(picture.imageCutLayout) && picture.imageCutLayout.Trim() is not "1" and var layout
            ? int.Parse(layout) : 0;

    /// <summary>The pieces that can be cut out of the picture, joined with "_", the best first.</summary>
    public string GetShapeIdS_mode14(string id) => Picture(id) is { } picture && HasValue(picture.shape) ? picture.shape : "1";

    public string GetColorName(string id) =>
        Picture(id) is not { } picture || !HasValue(picture.ColorName) ? "None" : picture.ColorName == "Blue" ? "Aqua" : picture.ColorName;

    internal void FindPicturesByName()
    {
        pictures.Clear();
        foreach (var picture in allImagesIdData) pictures.TryAdd(picture.ImageId, picture);
    }

    internal ImgaeDetails_1? Picture(string id) => pictures.GetValueOrDefault(id);

    static bool HasValue(string field) => !NameComparer.IsSame(field, "") && !NameComparer.IsSame(field, "none");

    void Take(List<PictureRow> rows, bool inOrder)
    {
        if (rows.Count == 0) return;
        if (Progress == null) allModeDetailsList.Add(new());
        Merge(rows);
        foreach (var walk in Progress!.modedetails) walk.ImageidList.Shuffle();
        BeginSequences(inOrder);
        // The first time each of them takes a while: not all in one frame.
        CallAfter(.02f, SaveCatalogue);
        CallAfter(.04f, SaveProgress);
    }

    /// <summary>Nothing that is known changes its place.</summary>
    void Merge(List<PictureRow> rows)
    {
        var walks = Progress!.modedetails.ToDictionary(walk => walk.ModeId, walk => (walk.ImageidList, Known: walk.ImageidList.ToHashSet()));
        foreach (var row in rows)
        {
            if (!pictures.TryGetValue(row.Id, out var picture)) allImagesIdData.Add(pictures[row.Id] = picture = new());
            row.WriteTo(picture);
            foreach (var (mode, isIn) in row.Modes)
            {
                if (!walks.TryGetValue(mode, out var walk))
                {
                    walks[mode] = walk = ([], []);
                    Progress.modedetails.Add(new(mode, 0, walk.ImageidList));
                }
                if (isIn && walk.Known.Add(row.Id)) walk.ImageidList.Add(row.Id);
            }
        }
    }
}
