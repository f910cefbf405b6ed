using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>A row of two pictures in turn, one high and one low. The child finds out how it goes on.</summary>
public sealed class Mode12 : TrayMode
{
    const float Step = 16;

    List<string> row = [];

    static int Count => Activity.modeImageSize.imageCount;

    /// <summary>The washing line stays, and so does what hangs on it.</summary>
    protected override Vector2 PlaceAlone => gridLayoutGroup.Object.AnchoredPosition;

    Vector2 PictureSize => CataloguePicture.Fit(gridLayoutGroup.CellSize);

    public override void SetUp()
    {
        var pictures = Activity.modeSpriteList;
        if (pictures.Count < 2) return;         // no row without two pictures
        if (Count > 4) gridLayoutGroup.CellSize = new(136, 146);
        pictures.Shuffle();
        row = [.. Enumerable.Range(0, Count).Select(i => pictures[i % 2])];
        int blanks = ChooseBlanks();
        for (int i = 0; i < Count; i++) AddCard(i, isBlank: i >= Count - blanks);
        pictures.Shuffle();
        var tray = pictures.ConvertAll(picture => AddPiece("Ans_" + ActivityModel.IdOf(picture), picture, PictureSize));
        AskForPlaces();
        Host.OtherObjectListForReportCard.AddRange(tray.Where(piece => Host.FindQuestion(piece) == null));
        Host.SetTicks(blanks);
        Appear();
    }

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        base.LevelCompleteAnimation(Obj, IsLevelCompleted);
        if (!IsLevelCompleted) return;
        foreach (var place in Places)
            if (place.Need("Card/Image") is { Active: true } picture) BoardMotion.BeGlad(picture);
    }

    void AddCard(int index, bool isBlank)
    {
        var card = AddPlace($"Image_{index + 1}").Need("Card");
        card.AnchoredPosition = new(0, index % 2 == 0 ? Step : -Step);
        card.Need<Card>().Look = isBlank ? CardLook.Target : CardLook.Rest;
        card.Need("Text").Active = isBlank;
        var picture = card.Need("Image");
        (picture.Active, picture.Size, picture.Need<Picture>().Sprite) = (!isBlank, PictureSize, row[index]);
        card.Need<DropZone>().dragDropValue = (isBlank ? "Ans_" : "") + ActivityModel.IdOf(row[index]);
    }

    /// <summary>The first long row lacks two pictures, later ones one or two, and a short one always one.</summary>
    static int ChooseBlanks()
    {
        const string First = "IsFirstTimeBlank_Mode12", Single = "isSingleBlankdone", Multiple = "isMultipleBlankdone";
        var stored = World.Current.Preferences;
        var known = Count > 4 ? Multiple : Single;
        if (stored.GetInt(known) == 1 && stored.GetInt(First) == 1) return Count > 4 ? 1 + World.Current.Random.Next(2) : 1;
        stored.SetInt(known, 1);
        stored.SetInt(First, 1);
        return Count > 4 ? 2 : 1;
    }
}
