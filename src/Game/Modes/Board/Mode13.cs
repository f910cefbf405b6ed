using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>A clock is a circle and a door is a rectangle: the child brings things and their shapes together. One piece fits nowhere.</summary>
public sealed class Mode13 : TrayMode
{
    const int Questions = 4;

    /// <summary>A bus that was named before pictures bore the names of their shapes.</summary>
    const string OldBus = "vehicle37";

    const float Filled = .82f;

    /// <summary>Named after the shapes that they show.</summary>
    [ResourceName("Texture")]
    public List<string> ShapesList { get; set; } = [];

    /// <summary>The shapes are above and the things in the tray, or the other way round.</summary>
    public bool IsShapeDown { get; private set; }

    public override void SetUp()
    {
        IsShapeDown = World.Random.Next(2) == 1;
        var pictures = Activity.modeSpriteList;
        foreach (var picture in pictures.Take(Questions)) AddQuestion(picture);
        var tray = pictures.ToList();
        tray.Shuffle();
        foreach (var picture in tray)
        {
            var piece = AddPiece(ValueOf(picture), null, PieceSize);
            Show(piece.Need<Picture>("img"), picture, asShape: !IsShapeDown);
        }
        AskForPlaces();
        if (pictures.Count == Questions) AddPiece("", ShapesList.Find(shape => !pictures.Exists(picture => ShapeOf(picture) == shape)), PieceSize);       // one fits nowhere, always
        Appear();
    }

    /// <summary>Inside the rim of its place.</summary>
    Vector2 PieceSize => CataloguePicture.Fit(TempLate.Need("que_img").Size, Filled);

    static string ValueOf(string picture) => "Ans_" + ActivityModel.IdOf(picture);

    void AddQuestion(string picture)
    {
        var slot = AddPlace((Places.Count + 1).ToString());
        Show(slot.Need<Picture>("Image"), picture, asShape: IsShapeDown);
        var target = slot.Need<DropZone>("que_img");
        target.dragDropValue = target.Object.Name = ValueOf(picture);
    }

    /// <summary>The name of a picture begins with its shape and ends with how this lies: h, turned by a quarter; b, upside down.</summary>
    void Show(Picture shown, string picture, bool asShape)
    {
        shown.Sprite = picture;
        if (!asShape) return;
        if (ShapeOf(picture) is not { } shape)
        {
            World.Log.Error($"there is no shape for {picture}");
            return;
        }
        shown.Sprite = shape;
        var lies = ActivityModel.IdOf(picture).Split('_')[^1];
        if (lies.Contains('h', StringComparison.OrdinalIgnoreCase)) shown.Object.Rotation = 90;
        else if (lies.Contains('b', StringComparison.OrdinalIgnoreCase)) shown.Object.Scale = new(1, -1);
    }

    string? ShapeOf(string picture)
    {
        var name = ActivityModel.IdOf(picture).Split('_')[0];
        return ShapesList.Find(shape => NameComparer.IsSame(ActivityModel.IdOf(shape), NameComparer.IsSame(name, OldBus) ? "Rectangle" : name));
    }
}
