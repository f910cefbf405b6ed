using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>
/// The biggest, the longest, the different one: <c>Mode2.SetUps.cs</c> has the questions, <c>Mode2.Animal.cs</c> the end of the search for an animal.
/// </summary>
public sealed partial class Mode2 : ChoiceMode
{
    /// <summary>The room for all cards, and between two of them.</summary>
    static readonly Vector2 room = new(704, 444), gap = new(14, 12);

    readonly List<SceneObject> cards = [];

    /// <summary>Copied for each card.</summary>
    public SceneObject TempLate { get; set; } = null!;
    public SceneObject parentTempLate { get; set; } = null!;
    public GridLayout gridLayoutGroup { get; set; } = null!;

    /// <summary>The size at which a catalogue picture fills its card.</summary>
    Vector2 PictureSize => CataloguePicture.Fit(gridLayoutGroup.CellSize);

    public void OnModeButtonClick(SceneObject card) => Choose(card);

    /// <summary>The animal that was found stays.</summary>
    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut(Row.Id == 23 ? [] : cards);

    protected override void OnDisabled() => BackgroundMusicController.Instance._Vocals?.Stop();

    protected override void Find(SceneObject card)
    {
        base.Find(card);
        if (Row.Id == 23) StartRoutine(AnimationforLevelcomplete(card));
        else BoardMotion.BeGlad(card.Need("Image"));
    }

    void Arrange(int columns, int rows) =>
        (gridLayoutGroup.CellSize, gridLayoutGroup.Columns) = ((room - gap * new Vector2(columns - 1, rows - 1)) / new Vector2(columns, rows), columns);

    /// <summary>Lays the cards out.</summary>
    /// <param name="picture">Which picture a card shows, and how large; cards are counted from 0.</param>
    void Deal(int count, int right, Func<int, (string Picture, Vector2 Size)> picture)
    {
        for (int i = 0; i < count; i++)
        {
            var card = TempLate.Copy(parentTempLate);
            (card.Name, card.Scale, card.Active) = ((i + 1).ToString(), Vector2.Zero, true);
            var shown = card.Need<Picture>("Image");
            (shown.Sprite, shown.Object.Size) = picture(i);
            cards.Add(card);
        }
        AskFor(cards[right]);
        StartRoutine(BoardMotion.PopIn(cards));
    }
}
