using System.Globalization;
using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>Each picture lacks a piece, cut out in a form of its own. The child puts it back into its hole.</summary>
public sealed class Mode14 : TrayMode
{
    const float Filled = .95f, PieceInPicture = 100, PieceInTray = 98;

    /// <summary>The forms by their number in the catalogue, from 1 on. Each has its outline beside it.</summary>
    [ResourceName("Texture")]
    public List<string> ShapeImageList { get; set; } = [];

    Vector2 PictureSize => CataloguePicture.Fit(gridLayoutGroup.CellSize, Filled);

    public override void SetUp()
    {
        if (Activity.modeSpriteList.Count > 4) PutTrayBelow();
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
        target.Need<Picture>("Image_1").Enabled = false;
        target.Need("Image_1/Img_border").Active = false;
    }

    protected override void Fill(SceneObject place)
    {
        base.Fill(place);
        BoardMotion.BeGlad(place);
    }

    /// <summary>Many pictures take the whole width.</summary>
    void PutTrayBelow()
    {
        var (grid, tray) = (gridLayoutGroup.Object, AnsBg);
        (grid.AnchoredPosition, grid.Size, gridLayoutGroup.Columns, gridLayoutGroup.CellSize) = (new(0, 62), new(718, 340), 3, new(228, 164));
        (tray.AnchoredPosition, tray.Size, targetContent.Columns, targetContent.CellSize) = (new(0, -170), new(718, 106), 6, new(116, 100));
    }

    DropZone AddPicture(string picture)
    {
        var id = ActivityModel.IdOf(picture);
        var cell = AddPlace(id);
        var (shown, shape) = (cell.Need("Image"), ShapeOf(id));
        shown.Need<Picture>().Sprite = picture;
        shown.Size = PictureSize;
        var hole = shown.Need("Image_1");
        hole.Need<Picture>().Sprite = shape;
        hole.Need<Picture>("Img_border").Sprite = shape + "-outline";
        hole.Size = PieceSize;
        hole.AnchoredPosition = CutOut.Centre(id, ActivityModel.IdOf(shape)) * PictureSize;
        var target = shown.Need<DropZone>();
        (target.dragDropValue, target.Place) = ("Ans_" + id, hole);
        return target;
    }

    SceneObject AddPiece(string picture, DropZone target)
    {
        var piece = AddCell().Need("Img_obj");
        var shape = target.Place!.Need<Picture>().Sprite;
        piece.Need<DragStart>().dragStartValue = piece.Name = target.dragDropValue;
        piece.Size = PieceSize;
        piece.Scale = new(PieceInTray / PieceSize.X);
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
        int number = int.TryParse(chosen, CultureInfo.InvariantCulture, out int found) ? found : 1;
        return ShapeImageList[Math.Clamp(number, 1, ShapeImageList.Count) - 1];
    }
}
