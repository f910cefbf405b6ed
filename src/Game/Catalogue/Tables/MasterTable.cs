namespace Pemko.Game.Catalogue.Tables;

/// <summary>The table of pictures that each picture pack brings: plain fields between commas, below a line of headings.</summary>
static class MasterTable
{
    const int FewestFields = 3;

    public static List<PictureRow> Read(string text) =>
        [.. text.Split('\n').Skip(1).Where(line => line.Length > 0).Select(line => line.Split(',')).Where(fields => fields.Length >= FewestFields).Select(fields => new PictureRow(fields))];
}
