using System.Globalization;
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

    static List<string> Pictures => Activity.modeSpriteList;

    static int Count => Activity.modeImageSize.imageCount;

    static bool InOneRow => Count <= 5 && Activity.modeImageSize.layoutType != LayoutType.vertical;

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
        Arrange(Count >= 8 || InOneRow ? 4 : 2, InOneRow ? 1 : 2);
        DealWithOneOther(Pictures[0], Pictures[^1]);
    }

    /// <summary>The same with a small difference, which may be on the one card or on all others.</summary>
    void SetUpUIForMode21()
    {
        Pictures.Shuffle();
        Arrange(Count >= 8 ? 4 : 2, 2);
        DealWithOneOther(Pictures[0], Pictures[^1]);
    }

    void DealWithOneOther(string usual, string other)
    {
        int right = World.Random.Next(Count);
        Deal(Count, right, i => (i == right ? other : usual, PictureSize));
    }

    /// <summary>One thing in four lengths: drawn so, or stretched between its ends.</summary>
    /// <param name="ModeType">1: the longest is asked for, 0: the shortest.</param>
    void SetUpUIForMode7(int ModeType)
    {
        var lengths = CSVDataReader.Instance!.imageSize_mode7.Select(text => float.Parse(text, CultureInfo.InvariantCulture)).ToList();
        bool isTall = ActivityModel.IdOf(Pictures[0]).Split('_')[^1].Contains('T', StringComparison.OrdinalIgnoreCase);
        Arrange(isTall ? 4 : 2, isTall ? 1 : 2);
        if (lengths.Count >= Pictures.Count)
        {
            lengths.Shuffle();
            Deal(Pictures.Count, lengths.IndexOf(ModeType == 1 ? lengths.Max() : lengths.Min()), i => (Pictures[0], Stretched(lengths[i], isTall)));
            return;
        }
        var target = Pictures[ModeType == 1 ? 0 : ^1];
        Pictures.Shuffle();
        Deal(Pictures.Count, Pictures.IndexOf(target), i => (Pictures[i], default));
    }

    static Vector2 Stretched(float length, bool isTall) => isTall ? new(0, length) : new(length, 0);

    /// <summary>Every card has its own picture; one of them is asked for.</summary>
    void SetUpUIForMode18(string asked)
    {
        Pictures.Shuffle();
        Arrange(InOneRow ? 4 : Count >= 6 ? 3 : 2, InOneRow ? 1 : 2);
        Deal(Pictures.Count, Pictures.IndexOf(asked), i => (Pictures[i], PictureSize));
    }
}
