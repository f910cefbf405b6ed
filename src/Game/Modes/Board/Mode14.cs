using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Layouts;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Board;

/// <summary>Each picture lacks a piece, cut out in a form of its own. The child puts it back into its hole.</summary>
public sealed class Mode14 : CutPictureMode
{
    const float PieceInPicture = 100, PieceInTray = 98;

    /// <summary>The forms by their number in the catalogue, from 1 on. Each has its outline beside it.</summary>
    [ResourceName("Texture")]
    public List<string> ShapeImageList { get; set; } = [];

    protected override bool StandsInRow => Activity.modeImageSize.layoutType == LayoutType.horizontal;

    protected override void Complete(SceneObject target)
    {
        target.Need<Picture>("Image_1").Enabled = false;
        target.Need("Image_1/Img_border").Active = false;
    }

    protected override DropZone AddPicture(string picture)
    {
        var id = ActivityModel.IdOf(picture);
        var (shown, shape) = (AddWhole(picture), ShapeOf(id));
        var hole = shown.Need("Image_1");
        hole.Need<Picture>().Sprite = shape;
        hole.Need<Picture>("Img_border").Sprite = shape + "-outline";
        hole.Size = PieceSize;
        hole.AnchoredPosition = CutOut.Centre(id, ActivityModel.IdOf(shape)) * PictureSize;
        var target = shown.Need<DropZone>();
        (target.dragDropValue, target.Place) = ("Ans_" + id, hole);
        return target;
    }

    protected override SceneObject AddPiece(string picture, DropZone target)
    {
        var piece = AddCell().Need("Img_obj");
        var shape = target.Place!.Need<Picture>().Sprite;
        piece.Need<DragStart>().dragStartValue = piece.Name = target.dragDropValue;
        piece.Size = PieceSize;
        piece.Scale = new(PieceInTray / PieceSize.X);
        piece.Need<DragStart>().GrowToFullSize();
        piece.Need<Picture>("Image").Sprite = shape;
        piece.Need<Picture>("img_Outline").Sprite = shape + "-outline";
        var shown = piece.Need<Picture>("Image/Image");
        shown.Sprite = picture;
        shown.Object.Size = PictureSize;
        shown.Object.AnchoredPosition = -target.Place!.AnchoredPosition;
        return piece;
    }

    Vector2 PieceSize => PictureSize * PieceInPicture / CataloguePicture.Size;

    string ShapeOf(string id)
    {
        var chosen = CSVDataReader.Instance!.modeimagedataList.Find(one => NameComparer.IsSame(one.imageId, id))?.shapeid;
        int number = int.TryParse(chosen, out int found) ? found : 1;
        return ShapeImageList[Math.Clamp(number, 1, ShapeImageList.Count) - 1];
    }
}
