using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Layouts;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

public sealed partial class Mode2
{
    /// <summary>Sizes of the other cards, in percent of the largest.</summary>
    static readonly int[] fewSizes = [80, 54, 35], manySizes = [82, 69, 56, 43, 30];

    /// <summary>Lengths of a picture for which none were drawn.</summary>
    static readonly int[] cutLengths = [90, 82, 75, 72];

    /// <summary>Four cards in a row aren't higher than this.</summary>
    const float RowHeight = 260;

    static List<string> Pictures => Activity.modeSpriteList;

    static int Count => Activity.modeImageSize.imageCount;

    static bool IsVertical => Activity.modeImageSize.layoutType == LayoutType.vertical;

    public override void SetUp()
    {
        if (Pictures.Count == 0) return;
        switch (Row.Id)
        {
            case 2: SetUpUIForMode2_new(Host.RandomId); break;
            case 5: SetUpUIForMode5(); break;
            case 7: SetUpUIForMode7(Host.RandomId); break;
            case 21: SetUpUIForMode21(); break;
            default: SetUpUIForMode18(Host.ImgName == "" ? Pictures[0] : Pictures.Find(p => ActivityModel.IdOf(p) == Host.ImgName)!); break;
        }
    }

    /// <summary>One picture in several sizes.</summary>
    /// <param name="modeType">1: the biggest is asked for, 0: the smallest.</param>
    void SetUpUIForMode2_new(int modeType)
    {
        List<int> sizes = [100, .. (Count < 6 ? fewSizes : manySizes).Take(Count - 1)];
        sizes.Shuffle();
        Arrange(Count <= 4 ? 2 : 3, 2);
        Deal(sizes.Count, sizes.IndexOf(modeType == 1 ? sizes.Max() : sizes.Min()), i => (Pictures[0], PictureSize * sizes[i] / 100));
    }

    /// <summary>All cards show the same but one.</summary>
    void SetUpUIForMode5()
    {
        ArrangeByFour(inRow: IsVertical);
        DealWithOneOther(Pictures[0], Pictures[^1]);
    }

    /// <summary>The same with a small difference, which may be on the one card or on all others.</summary>
    void SetUpUIForMode21()
    {
        Pictures.Shuffle();
        ArrangeByFour(inRow: true);
        DealWithOneOther(Pictures[0], Pictures[^1]);
    }

    /// <summary>Eight cards stand in two rows, four in one or in a square.</summary>
    void ArrangeByFour(bool inRow)
    {
        if (Count >= 8 || !inRow) Arrange(Count >= 8 ? 4 : 2, 2);
        else
        {
            Arrange(4, 1);
            gridLayoutGroup.CellSize = gridLayoutGroup.CellSize with { Y = RowHeight };
            Object.Need("View").Active = true;          // there is room above and below
        }
    }

    void DealWithOneOther(string usual, string other)
    {
        if (usual == other) return;         // nobody could answer
        int right = World.Random.Next(Count);
        Deal(Count, right, i => (i == right ? other : usual, PictureSize));
    }

    /// <summary>One thing in four lengths: drawn so, or one picture that is stretched between its ends.</summary>
    /// <param name="ModeType">1: the longest is asked for, 0: the shortest.</param>
    void SetUpUIForMode7(int ModeType)
    {
        var lengths = CSVDataReader.Instance!.imageSize_mode7.Select(float.Parse).ToList();
        var whole = OwnSize(Pictures[0]);
        bool isTall = whole.Y > whole.X;
        if (lengths.Count < Pictures.Count && Pictures.TrueForAll(picture => picture == Pictures[0])) lengths = [.. cutLengths.Select(share => Math.Max(whole.X, whole.Y) * share / 100)];
        var sizes = lengths.Count < Pictures.Count ? Pictures.ConvertAll(OwnSize) : lengths.ConvertAll(length => isTall ? whole with { Y = length } : whole with { X = length });
        Arrange(isTall ? 4 : 2, isTall ? 1 : 2);
        var longest = sizes.MaxBy(size => size.Length());
        float fit = Math.Min(gridLayoutGroup.CellSize.X / longest.X, gridLayoutGroup.CellSize.Y / longest.Y) * .88f;
        var order = Enumerable.Range(0, Pictures.Count).ToList();
        order.Shuffle();
        var right = ModeType == 1 ? sizes.IndexOf(longest) : sizes.IndexOf(sizes.MinBy(size => size.Length()));
        Deal(order.Count, order.IndexOf(right), i => (Pictures[order[i]], sizes[order[i]] * Math.Min(fit, 1)));
    }

    Vector2 OwnSize(string picture)
    {
        var shown = TempLate.Need<Picture>("Image");
        shown.Sprite = picture;
        shown.NativeSize();
        return shown.Object.Size;
    }

    /// <summary>Every card has its own picture; one of them is asked for.</summary>
    void SetUpUIForMode18(string asked)
    {
        Pictures.Shuffle();
        if (Count >= 6) Arrange(3, 2);
        else ArrangeByFour(inRow: !IsVertical);
        Deal(Pictures.Count, Pictures.IndexOf(asked), i => (Pictures[i], PictureSize));
    }
}
