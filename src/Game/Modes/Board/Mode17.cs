using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>Each small picture has a large twin.</summary>
public sealed class Mode17 : TrayMode
{
    Vector2 PictureSize => CataloguePicture.Fit(gridLayoutGroup.CellSize);

    public override void SetUp()
    {
        var pictures = Activity.modeSpriteList;
        Host.SetTicks(pictures.Count);
        foreach (var picture in pictures)
        {
            var place = AddPlace(ActivityModel.IdOf(picture));
            place.Need<DropZone>().dragDropValue = place.Name;
            var shown = place.Need<Picture>("Image_1");
            (shown.Sprite, shown.Object.Size) = (picture, PictureSize);
        }
        pictures.Shuffle();
        foreach (var picture in pictures) AddPiece(ActivityModel.IdOf(picture), picture, PictureSize).Need<DragStart>().GrowToFullSize();
        AskForPlaces();
        Appear();
    }

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        target.Need("Image_1").Active = false;
        base.OnPlaced(answer, target);
    }
}
