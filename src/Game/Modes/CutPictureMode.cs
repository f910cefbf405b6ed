using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes;

/// <summary>Pictures that each lack a part, which lies in the tray.</summary>
public abstract class CutPictureMode : TrayMode
{
    const float Filled = .95f;

    protected Vector2 PictureSize => CataloguePicture.Fit(gridLayoutGroup.CellSize, Filled);

    /// <summary>Four pictures beside each other, not in a square.</summary>
    protected virtual bool StandsInRow => false;

    public override void SetUp()
    {
        if (Activity.modeSpriteList.Count > 4) PutTrayBelow(3, new(228, 164));
        else if (StandsInRow)
        {
            PutTrayBelow(4, new(169, 190));
            Object.Need("View").Active = true;
        }
        Host.SetTicks(Activity.modeSpriteList.Count);
        var targets = Activity.modeSpriteList.ToDictionary(picture => picture, AddPicture);
        var inTray = targets.Keys.ToList();
        inTray.Shuffle();
        var cut = inTray.ToDictionary(picture => picture, picture => AddPiece(picture, targets[picture]));
        foreach (var (picture, target) in targets) Ask(cut[picture], target.Object);
        Appear();
    }

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        answer.Destroy();
        Complete(target);
    }

    protected override void Fill(SceneObject place)
    {
        base.Fill(place);
        BoardMotion.BeGlad(place);
    }

    /// <summary>A card with a picture that lacks something.</summary>
    protected abstract DropZone AddPicture(string picture);

    /// <summary>What it lacks.</summary>
    protected abstract SceneObject AddPiece(string picture, DropZone target);

    /// <summary>The part lies in its place: the picture is whole.</summary>
    protected abstract void Complete(SceneObject target);

    protected SceneObject AddWhole(string picture)
    {
        var shown = AddPlace(ActivityModel.IdOf(picture)).Need("Image");
        shown.Need<Picture>().Sprite = picture;
        shown.Size = PictureSize;
        return shown;
    }

    /// <summary>The pictures take the whole width.</summary>
    void PutTrayBelow(int columns, Vector2 cell)
    {
        var (grid, tray) = (gridLayoutGroup.Object, AnsBg);
        (grid.AnchoredPosition, grid.Size, gridLayoutGroup.Columns, gridLayoutGroup.CellSize) = (new(0, 62), new(718, 340), columns, cell);
        (tray.AnchoredPosition, tray.Size, targetContent.Columns, targetContent.CellSize) = (new(0, -170), new(718, 106), 6, new(116, 100));
    }
}
