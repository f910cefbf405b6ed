namespace Pemko.Game.Catalogue.Tables;

/// <summary>One picture: its id, category and colour, a flag for each mode, then its shape, variation and cut, which count by their places.</summary>
readonly struct PictureRow(string[] fields)
{
    const int FirstFlag = 3, FieldsBehindFlags = 3, Shape = 36, Variation = 37, CutLayout = 38;

    public string Id => fields[0];

    /// <summary>Every mode that the table knows, and whether the picture is in it.</summary>
    public IEnumerable<(int Mode, bool IsIn)> Modes
    {
        get
        {
            for (int i = FirstFlag; i < fields.Length - FieldsBehindFlags; i++) yield return (i - FirstFlag + 1, fields[i] == "1");
        }
    }

    public void WriteTo(ImgaeDetails_1 picture)
    {
        (picture.ImageId, picture.ImageName, picture.CategoryName, picture.ColorName) = (Id, Id, fields[1], fields[2]);
        (picture.shape, picture.longObjVariation, picture.imageCutLayout) = (Field(Shape).Trim(), Field(Variation), Field(CutLayout));
    }

    string Field(int place) => place < fields.Length ? fields[place] : "";
}
