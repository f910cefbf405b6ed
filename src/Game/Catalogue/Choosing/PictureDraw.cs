using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue.Choosing;

/// <summary>
/// Chooses the pictures of one board: it goes on through the mode's shuffled list where the board before it stopped, and leaves out what any mode showed
/// lately.
/// </summary>
sealed class PictureDraw(CSVDataReader catalogue, int mode, int layoutCount)
{
    readonly PictureRule rule = ModeTable.Of(mode).Rule;

    public CSVDataReader Catalogue => catalogue;

    public int Count { get; } = ModeTable.Of(mode).Rule.CountFor(layoutCount);

    public List<string> Result { get; } = [];

    /// <summary>The colours, shapes or pieces that the board has so far.</summary>
    public List<string> Seen => catalogue.colornameList;

    public bool IsStored(string id) => catalogue.CheckForImage(id);

    public List<string> Run(Modedetails walk)
    {
        if (walk.ImageidList.Count < Count) TakeAll(walk.ImageidList);
        else TakeNext(walk);
        if (Result.Count > 0) catalogue.LastShown[mode] = Result[^1];
        return Result;
    }

    void TakeAll(List<string> ids)
    {
        foreach (var id in ids)
        {
            if (Result.Contains(id)) continue;
            if (IsStored(id)) Result.Add(id);
            catalogue.RememberPicture(id);
        }
    }

    /// <summary>Two rounds are enough: the second one may take what was shown lately.</summary>
    void TakeNext(Modedetails walk)
    {
        var ids = walk.ImageidList;
        int known = ids.Count(catalogue.IsRecent), all = catalogue.allImagesIdData.Count;
        var hasForgotten = false;
        for (int tries = 0; Result.Count < Count && tries <= all; tries++)
        {
            if (tries == all)
            {
                if (hasForgotten) return;
                catalogue.usedImageIdList.Clear();
                (tries, hasForgotten) = (0, true);
            }
            if (walk.CurrentImgIndex >= ids.Count)
            {
                ids.Shuffle();
                walk.CurrentImgIndex = 0;
                continue;
            }
            var id = ids[walk.CurrentImgIndex++];
            if (Count == 1 && !hasForgotten && id == catalogue.LastShown.GetValueOrDefault(mode)) continue;
            var isRecent = catalogue.IsRecent(id);
            catalogue.ForgetPicturesInTime();
            if (Result.Contains(id) || isRecent && !rule.TakesRecent && known < ids.Count - 1) continue;
            if (rule.Accepts?.Invoke(this, id) == false) continue;
            if (IsStored(id)) Result.Add(id);
            catalogue.RememberPicture(id);
            known++;
        }
    }
}
