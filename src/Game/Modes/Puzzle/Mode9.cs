using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Two piles of the same thing: which one has more, or less?</summary>
public sealed class Mode9 : ChoiceMode
{
    /// <summary>The lowest row of a pile has this many.</summary>
    const int Rows = 4;

    const float BetweenThings = .22f;

    static readonly Vector2 pictureSize = new(82, 79);

    /// <summary>Nothing hides a part of its neighbour: the child may want to count.</summary>
    static readonly Vector2 pictureStep = new(85, 94);

    /// <summary>The two piles.</summary>
    public SceneObject Content_1 { get; set; } = null!;
    public SceneObject Content_2 { get; set; } = null!;

    /// <summary>One thing of a pile.</summary>
    public SceneObject TempLate { get; set; } = null!;

    protected override string Joy => "correct_mode";

    public override void SetUp() => SetUpUIForMode9(Host.RandomId == 1);

    /// <summary>A tap on one of them.</summary>
    public void OnButtonClick(SceneObject Obj) => Choose(Obj);

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (Obj is not { } pile) return;
        World.Effects.Spawn("board_particles", pile);
        StartRoutine(CountAndBeat([.. pile.Need("Pile").Children]));
    }

    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut([Content_1, Content_2]);

    /// <summary>Thing after thing hops, each a note higher: so one hears how many they are.</summary>
    IEnumerator<Wait> CountAndBeat(List<SceneObject> things)
    {
        yield return Wait.For(StartRoutine(BoardMotion.HopInTurn(things.Select(thing => new[] { thing }), BetweenThings)));
        things.Shuffle();
        int half = things.Count / 2;
        Beat.Begin(things[..half], things[half..], 1.05f);
    }

    void SetUpUIForMode9(bool isMore)
    {
        int few = World.Random.Next(1, 4), many = World.Random.Next(2, 5);
        if (few == many) many++;
        if (few > many) (few, many) = (many, few);
        var (right, other) = World.Random.Next(2) == 0 ? (Content_1, Content_2) : (Content_2, Content_1);
        FillDataInContent(right, isMore ? many : few);
        FillDataInContent(other, isMore ? few : many);
        AskFor(right);
        (Content_1.Scale, Content_2.Scale) = (Vector2.Zero, Vector2.Zero);
        StartRoutine(BoardMotion.PopIn([Content_1, Content_2]));
    }

    /// <summary>Piles up this many rows, the longest one below. A single row would look like a line: one of its things lies on top.</summary>
    void FillDataInContent(SceneObject Content, int rows)
    {
        int[] lengths = rows == 1 ? [1, Rows - 1] : [.. Enumerable.Range(Rows - rows + 1, rows)];
        for (int row = 0; row < lengths.Length; row++)
            for (int i = 0; i < lengths[row]; i++)
                AddThing(Content.Need("Pile"), new(i - (lengths[row] - 1) / 2f, (lengths.Length - 1) / 2f - row));
    }

    void AddThing(SceneObject pile, Vector2 place)
    {
        var thing = TempLate.Copy(pile);
        (thing.Name, thing.Active, thing.Size) = ($"Image_{pile.Children.Count}", true, pictureSize);
        thing.AnchoredPosition = place * pictureStep;
        if (Activity.modeSpriteList is [var picture, ..]) thing.Need<Picture>().Sprite = picture;
    }
}
