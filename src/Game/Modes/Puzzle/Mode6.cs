using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Each picture lacks one half, of which only the shadow is left. The halves lie in the tray.</summary>
public sealed class Mode6 : CutPictureMode
{
    /// <summary>What lacks, seen from the middle. Animals keep the side that looks at us.</summary>
    static readonly Vector2 left = new(-1, 0), right = new(1, 0), bottom = new(0, -1);

    Vector2 usualSide;

    public override void SetUp()
    {
        usualSide = World.Random.Next(2) == 1 ? right : bottom;
        if (usualSide == right && Activity.modeSpriteList.Count <= 4) (targetContent.Columns, targetContent.Spacing, targetContent.CellSize) = (2, new(18, 8), new(92, 190));       // all halves are tall
        base.SetUp();
    }

    protected override DropZone AddPicture(string picture)
    {
        var id = ActivityModel.IdOf(picture);
        var (shown, side) = (AddWhole(picture), SideOf(id));
        var rest = shown.Need<Picture>();
        (rest.Fill, rest.FillAmount) = (side.X != 0 ? Engine.Drawing.Fill.Horizontal : Engine.Drawing.Fill.Vertical, .5f);
        rest.FillFrom = side == left ? Side.Right : side == right ? Side.Left : Side.Top;
        var half = shown.Need("Image_1");
        (half.Size, half.AnchoredPosition) = (PictureSize * (Vector2.One - Vector2.Abs(side) / 2), PictureSize * side / 4);
        ShowHalf(half, picture, half.AnchoredPosition);
        var target = shown.Need<DropZone>();
        (target.dragDropValue, target.Place) = ("Ans_" + id, half);
        return target;
    }

    protected override SceneObject AddPiece(string picture, DropZone target)
    {
        var piece = AddCell().Need("Half");
        piece.Need<DragStart>().dragStartValue = piece.Name = target.dragDropValue;
        piece.Size = target.Place!.Size;
        var fits = targetContent.CellSize / piece.Size;
        piece.Scale = new(Math.Min(fits.X, fits.Y));
        var beside = CataloguePicture.MiddleOfHalf(picture, SideOf(ActivityModel.IdOf(picture))) * PictureSize - target.Place.AnchoredPosition;
        piece.AnchoredPosition = -beside * piece.Scale;
        var reach = piece.Need("Reach");
        (reach.Size, reach.AnchoredPosition) = (targetContent.CellSize / piece.Scale, beside);       // some halves are narrower than a finger
        piece.Need<DragStart>().GrowToFullSize();
        ShowHalf(piece, picture, target.Place.AnchoredPosition);
        return piece;
    }

    protected override void Complete(SceneObject target)
    {
        target.Need<Picture>().FillAmount = 1;
        target.Need("Image_1/Image").Active = false;
    }

    /// <summary>The whole picture lies behind a window as large as the half.</summary>
    void ShowHalf(SceneObject window, string picture, Vector2 place)
    {
        var whole = window.Need<Picture>("Image");
        whole.Sprite = picture;
        (whole.Object.Size, whole.Object.AnchoredPosition) = (PictureSize, -place);
    }

    Vector2 SideOf(string id)
    {
        var record = CSVDataReader.Instance.allImagesIdData.Find(one => NameComparer.IsSame(one.ImageId.Trim(), id));
        return record?.CategoryName.Contains("animal", StringComparison.OrdinalIgnoreCase) == true ? left : usualSide;
    }
}
