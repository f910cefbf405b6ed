using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes;

/// <summary>What all boards with a tray have in common: places above, and the pieces that belong there below them or beside.</summary>
public abstract class TrayMode : Mode
{
    /// <summary>The part of its cell that a picture in the tray takes.</summary>
    const float FilledInTray = .94f;

    protected List<SceneObject> Places { get; } = [];
    protected List<SceneObject> Pieces { get; } = [];

    /// <summary>Where the places stand when the tray has gone.</summary>
    protected virtual Vector2 PlaceAlone => new(0, 5);

    /// <summary>One place.</summary>
    public SceneObject TempLate { get; set; } = null!;
    public GridLayout gridLayoutGroup { get; set; } = null!;

    /// <summary>The tray.</summary>
    public SceneObject AnsBg { get; set; } = null!;
    public GridLayout targetContent { get; set; } = null!;

    /// <summary>One piece, in the cell of the tray that it leaves.</summary>
    public SceneObject taregtTempLate { get; set; } = null!;

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (Obj != null && Host.FindQuestion(Obj)?.EndObject is { } place) Fill(place);
        if (!IsLevelCompleted) return;
        AnsBg.AnimateOpacity(0, .3f).Ease(Ease.Linear);
        gridLayoutGroup.Object.AnimateAnchoredPosition(PlaceAlone, .6f).Delay(.8f).Ease(Ease.CubicInOut);
    }

    public override void OnPlaced(SceneObject answer, SceneObject target) => BoardMotion.BeGlad(answer);

    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        AnsBg.AnimateOpacity(0, .3f);
        return BoardMotion.PopOut(Places);
    }

    /// <summary>A place is about to get its piece.</summary>
    protected virtual void Fill(SceneObject place)
    {
        place.GetInParents<Card>()!.Look = CardLook.Right;
        if (place.Find("Text") is { } questionMark) questionMark.Active = false;
    }

    /// <summary>The tray appears, and everything pops up.</summary>
    protected void Appear()
    {
        StartRoutine(BoardMotion.PopIn(Places));
        StartRoutine(BoardMotion.PopIn(Pieces, BoardMotion.BeforePieces));
        AnsBg.AnimateOpacity(1, .5f).Delay(.3f).Ease(Ease.Linear);
    }

    protected SceneObject AddPlace(string name) => AddTo(Places, TempLate, gridLayoutGroup.Object, name);

    protected SceneObject AddCell() => AddTo(Pieces, taregtTempLate, targetContent.Object, $"Ans_{Pieces.Count + 1}");

    /// <summary>Puts a picture into the tray: as large as it will be in its place, only seen smaller, so that it grows on the way there.</summary>
    protected SceneObject AddPiece(string value, string? picture, Vector2 size)
    {
        var piece = AddCell().Need("Piece");
        piece.Need<DragStart>().dragStartValue = piece.Name = value;
        piece.Need<Picture>("img").Sprite = picture;
        var room = targetContent.CellSize / size;
        (piece.Size, piece.Scale) = (size, new(Math.Min(room.X, room.Y) * FilledInTray));
        return piece;
    }

    /// <summary>Asks for the pieces in the order of their places, which is how the hand shows them.</summary>
    protected void AskForPlaces(Func<SceneObject, string?>? word = null)
    {
        var pieces = Pieces.SelectMany(cell => cell.GetInChildren<DragStart>(includeHidden: true)).ToList();
        foreach (var place in Places.SelectMany(place => place.GetInChildren<DropZone>(includeHidden: true)))
            if (pieces.Find(piece => NameComparer.IsSame(piece.dragStartValue, place.dragDropValue)) is { } piece)
                Ask(piece.Object, place.Object, word?.Invoke(place.Object));
    }

    static SceneObject AddTo(List<SceneObject> list, SceneObject template, SceneObject parent, string name)
    {
        var copy = template.Copy(parent);
        (copy.Name, copy.Scale, copy.Active) = (name, Vector2.Zero, true);
        list.Add(copy);
        return copy;
    }
}
