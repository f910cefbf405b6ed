using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Layouts;
using Pemko.Game.Packs;

namespace Pemko.Game.ModeHost;

public sealed partial class ActivityModel
{
    const int EasyPictures = 4;

    static readonly string[] trainCategories = ["Vegitable", "Fruits", "Toy", "Vehicles", "Food"];

    static CSVDataReader Catalogue => CSVDataReader.Instance!;

    /// <summary>How many pictures this board has, and how they stand. The record is the catalogue's own.</summary>
    public ModeImageLayoutData modeImageSize { get; private set; } = new();

    /// <summary>Fetches the pictures of the next activity. One that is missing is left out.</summary>
    public void GetModelDetails(ModeRow row)
    {
        modeSpriteList.Clear();
        modeSpriteList_Opposite.Clear();
        CorrectCount = 0;
        modeImageSize = GetImageSizeDetails(row.Id);
        if (row.Has(ModeTraits.EasyFirst)) BeginEasily(row.Id);
        foreach (var id in Choose(row))
            if (Fetch(row, id) is { } picture) modeSpriteList.Add(picture);
    }

    /// <summary>Any of the layouts that the mode may have.</summary>
    public ModeImageLayoutData GetImageSizeDetails(int modeId) =>
        Catalogue.modeSizeListAsperLayout.Find(sizes => sizes.modeId == modeId) is { modeImageLayoutDataList: { Count: > 0 } layouts }
            ? World.Random.AnyOf(layouts) : new();

    /// <summary>The id of one of the pictures.</summary>
    internal string AnyPictureId() => modeSpriteList.Count == 0 ? "" : IdOf(World.Random.AnyOf(modeSpriteList));

    /// <summary>The catalogue's id of a picture.</summary>
    public static string IdOf(string picture) => picture[(picture.LastIndexOf('/') + 1)..];

    /// <summary>The first board of a mode on this device has few pictures, whatever layout was drawn.</summary>
    void BeginEasily(int modeId)
    {
        var stored = World.Preferences;
        if (stored.GetInt($"EasyGird_{modeId}") != 0) return;
        stored.SetInt($"EasyGird_{modeId}", 1);
        modeImageSize.imageCount = EasyPictures;
    }

    IEnumerable<string> Choose(ModeRow row) => row.Pictures switch
    {
        PictureChoice.None or PictureChoice.OnlyLetters => [],
        PictureChoice.Letters => ChooseForLetters(row.Id),
        PictureChoice.TrainLoad => trainCategories.SelectMany(category => Catalogue.allImagesIdData.Where(p => NameComparer.IsSame(p.CategoryName, category))).Select(p => p.ImageId),
        PictureChoice.OtherCategory => Draw(row, 1) is [var first, ..] ? Catalogue.GetOtherCategroyImage(first, modeImageSize.imageCount, row.Id) : [],
        PictureChoice.Lengths => Draw(row) is [var first, ..] ? Lengths(first) : [],
        PictureChoice.OddOne => Draw(row) is [var first, ..] ? [first, OddOne(row.Id, first)] : [],
        _ => Draw(row),
    };

    List<string> Draw(ModeRow row, int? count = null) => Catalogue.GetImageId_new(row.PicturesOf > 0 ? row.PicturesOf : row.Id, count ?? modeImageSize.imageCount);

    IEnumerable<string> ChooseForLetters(int modeId)
    {
        foreach (var picture in Catalogue.GetAlphabetImageId(modeId, Catalogue.GetAlphabetId_new(modeId), true))
        {
            Catalogue.RememberPicture(picture.ImageId);
            yield return picture.ImageId;
        }
    }

    /// <summary>Four pictures of falling length, or one that the board cuts to four lengths.</summary>
    static IEnumerable<string> Lengths(string first) =>
        Enumerable.Range(1, 4).Select(length => first.IndexOf("_1", StringComparison.Ordinal) is > 0 and var end ? $"{first[..end]}_{length}" : first);

    static string OddOne(int modeId, string id) => Sprite(modeId, id + "_odd") != null ? id + "_odd" : id + "_1";

    /// <summary>A picture without its opposite would be a question without an answer.</summary>
    string? Fetch(ModeRow row, string id)
    {
        if (row.Pictures != PictureChoice.Opposites) return Sprite(row.Id, id);
        if (Sprite(row.Id, id) is not { } picture || Sprite(row.Id, id + "_1") is not { } opposite) return null;
        modeSpriteList_Opposite.Add(opposite);
        return picture;
    }

    static string? Sprite(int modeId, string id) => SpriteGetter.Instance.GetSprite(modeId, id, SpriteGetter.Folder, ".png");
}
