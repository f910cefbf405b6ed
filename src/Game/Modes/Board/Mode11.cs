using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>Lines lead from things to their opposites, between equal patterns, or between the halves of a picture (<c>Mode11.Halves.cs</c>).</summary>
public sealed partial class Mode11 : LineMode
{
    const int Patterns = 14;
    const float BetweenPairs = .45f;

    protected override bool ComesInRows => true;

    public override void SetUp()
    {
        if (Row.Id == 11) setUIForMode11();
        else if (Row.Id == 20) setUIForMode20();
        else setUIForMode27();
    }

    /// <summary>Equal patterns and halves show once more what belongs together.</summary>
    protected override void Celebrate()
    {
        if (Row.Id == 11) base.Celebrate();
        else StartRoutine(BoardMotion.HopInTurn(Partners, BetweenPairs));
    }

    void setUIForMode11() => Join(Activity.modeSpriteList, null,
        (block, picture) => ShowPicture(block, picture, null),
        (block, picture) => ShowPicture(block, picture + "_1", null));

    /// <summary>One thing in four patterns.</summary>
    void setUIForMode20()
    {
        if (Activity.modeSpriteList is not [var picture, ..]) return;
        var patterns = Enumerable.Range(1, Patterns).Select(number => $"Pattern/pattern-{number}").ToList();
        patterns.Shuffle();
        var plain = SpriteGetter.Instance.GetSprite(Row.Id, ActivityModel.IdOf(picture) + "_white", SpriteGetter.Folder, ".png") ?? picture;
        Join(patterns, null, Show, Show);

        void Show(SceneObject block, string pattern)
        {
            ShowPicture(block, plain, null);
            PictureOf(block).Pattern = pattern;
        }
    }
}
