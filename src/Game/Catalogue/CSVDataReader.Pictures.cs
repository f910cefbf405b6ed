using Pemko.Game.Catalogue.Choosing;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue;

/// <summary>Which pictures a board gets.</summary>
public sealed partial class CSVDataReader
{
    /// <summary>The recent pictures are forgotten when this few of the catalogue are left.</summary>
    const int FewPictures = 15;

    /// <summary>Ten of these on one board are lines, not things to count.</summary>
    static readonly string[] thin = ["Needle", "Nail", "Flute", "Quill", "Thermometer", "Pen"];

    /// <summary>Pictures that were shown lately, in whatever mode.</summary>
    public HashSet<string> usedImageIdList { get; } = new(NameComparer.Instance);

    /// <summary>Categories whose pictures have no others beside them in mode 18.</summary>
    public List<string> CategoryToIgnore { get; } =
    [
        "ABC", "Long Objects", "Opposites", "Patterns", "Shape", "Tap the Animal", "Baby Mother", "Bird", "Puzzle", "Toys", "Vehicles2", "Funny Characters",
        "Sea Animals",
    ];

    /// <summary>The piece that was chosen for each picture of the last outline board.</summary>
    public List<modeimagedata> modeimagedataList { get; } = [];

    /// <summary>The colour of each picture of the last board with three colours.</summary>
    public List<string> colorId { get; } = [];

    /// <summary>The colours, shapes or pieces of the last draw.</summary>
    public List<string> colornameList { get; } = [];

    /// <summary>The pictures of a mode's next board.</summary>
    /// <param name="count">As many as the layout has, for the modes that care.</param>
    public List<string> GetImageId_new(int modeId, int count)
    {
        if (Walk(modeId) is not { } walk) return [];
        if (walk.CurrentImgIndex >= walk.ImageidList.Count)
        {
            walk.ImageidList.Shuffle();
            walk.CurrentImgIndex = 0;
        }
        modeimagedataList.Clear();
        colorId.Clear();
        colornameList.Clear();
        if (walk.ImageidList.Count == 0) return [];
        var result = walk.ImageidList[walk.CurrentImgIndex] == "" ? [] : new PictureDraw(this, modeId, count).Run(walk);
        SaveProgress();
        return result;
    }

    /// <summary>One picture of another category, then others of this picture's category.</summary>
    public List<string> GetOtherCategroyImage(string id, int count, int modeId)
    {
        if (allImagesIdData.Find(picture => NameComparer.IsSame(picture.ImageName, id)) is not { } asked || Walk(modeId) is not { } walk) return [];
        var far = categoryDetailsList.Find(row => NameComparer.IsSame(row.mainCategory, asked.CategoryName))?.nextCategoryList ?? [];
        var other = far.Count == 0 ? "" : World.Random.AnyOf(far).Trim();
        walk.ImageidList.Shuffle();
        allImagesIdData.Shuffle();        // or a category would always show its first ones
        var result = walk.ImageidList.Where(one => Picture(one)?.CategoryName == other).Take(1).ToList();
        foreach (var picture in allImagesIdData.Where(one => one.CategoryName == asked.CategoryName))
            if (result.Count < count && !result.Contains(picture.ImageId) && walk.ImageidList.Contains(picture.ImageId)) result.Add(picture.ImageId);
        return result;
    }

    /// <summary>A picture for each letter, or, without <paramref name="isalphabet"/>, the pictures of these names.</summary>
    public List<ImgaeDetails_1> GetAlphabetImageId(int modeId, List<string> letters, bool isalphabet)
    {
        allImagesIdData.Shuffle();
        if (allImagesIdData.Count == 0) return [];
        var walk = Walk(modeId);
        if (!isalphabet || walk == null) return PicturesOf(letters, name => allImagesIdData.Find(picture => NameComparer.IsSame(picture.ImageId, name)));
        var fresh = PicturesOfLetters(letters, walk.ImageidList, fresh: true);
        return fresh.Count == 4 ? fresh : PicturesOfLetters(letters, walk.ImageidList, fresh: false);
    }

    /// <summary>The picture in a balloon: any of the mode's, or one that begins with a letter. None when there is no such picture.</summary>
    public string? GetImageForBalloonPopMode(int modeId, bool IsNumberMode, string letter)
    {
        if (Walk(modeId) is not { ImageidList: { Count: > 0 } ids }) return null;
        if (IsNumberMode) ids = ids.FindAll(one => !thin.Contains(one));
        ids.Shuffle();
        var id = ids.Find(one => IsNumberMode || BeginsWith(one, letter));
        return id == null ? null : SpriteGetter.Instance.GetSprite(modeId, id, SpriteGetter.Folder, ".png");
    }

    /// <summary>Whether the picture lies on this device.</summary>
    public bool CheckForImage(string id) => SpriteGetter.Instance.isImagePathExist(0, id, SpriteGetter.Folder, ".png");

    /// <summary>For each mode. The next board with a single picture has another one, also where a new round begins.</summary>
    internal Dictionary<int, string> LastShown { get; } = [];

    /// <summary>Pictures by the first letters of what else they are called: a rabbit is a bunny.</summary>
    Dictionary<string, string> OtherNames => field ??= World.Resources.Json<Dictionary<string, string>>("DataFiles/OtherNames") ?? [];

    internal bool IsRecent(string id) => usedImageIdList.Contains(id);

    internal void RememberPicture(string id) => usedImageIdList.Add(id);

    /// <summary>Forgets all recent pictures when nearly the whole catalogue was shown.</summary>
    internal void ForgetPicturesInTime()
    {
        if (usedImageIdList.Count + FewPictures >= allImagesIdData.Count) usedImageIdList.Clear();
    }

    List<ImgaeDetails_1> PicturesOfLetters(List<string> letters, List<string> ids, bool fresh)
    {
        var (result, known) = (new List<ImgaeDetails_1>(), 0);
        foreach (var picture in PicturesOf(letters, letter => PictureOfLetter(ids, letter, letters)))
        {
            known += ids.Count(IsRecent);
            ForgetPicturesInTime();
            if (result.Exists(other => NameComparer.IsSame(other.ImageName, picture.ImageName))) continue;
            if (!fresh || !IsRecent(picture.ImageId) || known >= ids.Count - 1) result.Add(picture);
        }
        return result;
    }

    ImgaeDetails_1? PictureOfLetter(List<string> ids, string letter, List<string> board)
    {
        ids.Shuffle();
        var all = ids.FindAll(one => BeginsWith(one, letter));
        return (all.Find(one => FitsBeside(one, board)) ?? all.FirstOrDefault()) is { } id ? allImagesIdData.Find(picture => NameComparer.IsSame(picture.ImageName, id)) : null;
    }

    /// <summary>A picture that children know by a second name stays off a board that also has the letter of that name.</summary>
    bool FitsBeside(string id, List<string> board) =>
        !OtherNames.TryGetValue(id, out var others) || !board.Exists(letter => others.Contains(letter[0], StringComparison.OrdinalIgnoreCase));

    static bool BeginsWith(string id, string letter) => id.StartsWith(letter[..1], StringComparison.OrdinalIgnoreCase);

    List<ImgaeDetails_1> PicturesOf(List<string> names, Func<string, ImgaeDetails_1?> find)
    {
        var result = new List<ImgaeDetails_1>();
        foreach (var name in names)
        {
            if (find(name) is { } picture) result.Add(picture);
            else World.Log.Error($"Alphabet Image Id Missing Letter:{name}");
        }
        return result;
    }
}
