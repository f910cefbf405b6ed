using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle.Family;

/// <summary>Whose is it, and what is it? Each sticker belongs where the row of its owner meets the column of its part.</summary>
public sealed class Mode42 : Mode
{
    const string Pictures = "modebundle_39/family/", StickerPictures = "modebundle_39/stickers/";
    const int LastEasyPlay = 4, FewStickers = 4;
    const float BeforeBack = .35f, BackSeconds = .33f, BeforeNextHint = 2, HalfCell = 73;

    readonly List<SceneObject> stickers = [];

    /// <summary>The grid; its nine cells go row by row.</summary>
    public SceneObject QuestionContent { get; set; } = null!;
    public SceneObject QuestionPanel { get; set; } = null!;
    public SceneObject TopPanel { get; set; } = null!;
    public SceneObject LeftPanel { get; set; } = null!;

    /// <summary>The panel for many stickers and the one for a few, and the places on them.</summary>
    public SceneObject AnswersPanel { get; set; } = null!;
    public Picture imgAnsPatter { get; set; } = null!;
    public SceneObject clone_Ans { get; set; } = null!;

    /// <summary>With the hint hand: the ways from both headers, and the frame around the cell where they meet.</summary>
    public SceneObject helpArrow_V { get; set; } = null!;
    public SceneObject helpArrow_H { get; set; } = null!;
    public SceneObject glowBox { get; set; } = null!;

    public int LevelCount { get; private set; }

    public override void SetUp()
    {
        var children = MultiUserController.Instance;
        LevelCount = children.GetCurrentChildValueInt("Mode42_LevelCount") + 1;
        children.Remember("Mode42_LevelCount", LevelCount.ToString());
        var puzzle = Choose(LevelCount <= LastEasyPlay ? LevelCount + 2 : World.Random.Next(3, 7));
        for (int i = 0; i < StickerPuzzle.Side; i++)
        {
            TopPanel.Children[i].Need<Picture>().Sprite = $"{Pictures}Part_{puzzle.Columns[i]}";
            LeftPanel.Children[i].Need<Picture>().Sprite = Pictures + puzzle.Rows[i];
            for (int j = 0; j < StickerPuzzle.Side; j++)
                QuestionPanel.Children[i * StickerPuzzle.Side + j].Need<DropZone>().dragDropValue = $"{puzzle.Rows[i]}_{puzzle.Columns[j]}";
        }
        if (puzzle.Stickers.Count <= FewStickers) UseSmallPanel();
        Host.SetTicks(puzzle.Stickers.Count);
        puzzle.Stickers.Shuffle();
        foreach (var sticker in puzzle.Stickers) AddSticker(sticker);
        AnswersPanel.AnimateOpacity(1, .5f).Delay(.3f).Ease(Ease.Linear);
        StartRoutine(BoardMotion.PopIn(stickers));
    }

    public override void PlayInstructionSound() => Host.Speak(LocaleManager.InEnglish ? "solve_puzzle_en" : "solve_puzzle", isInstruction: true);

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        answer.PunchScale(new(.12f), .5f, 4);
        ShowNextSoon();
    }

    public override void WrongAnimationCall(SceneObject answer, SceneObject target) => StartRoutine(ComeBack(answer, target));

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (!IsLevelCompleted) return;
        AnswersPanel.AnimateOpacity(0, .3f).Delay(.8f);
        QuestionContent.AnimateAnchoredX(-QuestionPanel.AnchoredPosition.X + 50, .7f).Delay(1).Ease(Ease.CubicInOut);
    }

    public override void OnHintShown(HelpObjectDetails question)
    {
        var cell = question.EndObject!.AnchoredPosition;
        Grow(helpArrow_V, cell with { Y = helpArrow_V.AnchoredPosition.Y }, new(24, helpArrow_V.AnchoredPosition.Y - cell.Y - HalfCell));
        Grow(helpArrow_H, cell with { X = helpArrow_H.AnchoredPosition.X }, new(cell.X - helpArrow_H.AnchoredPosition.X - HalfCell, 24)).OnComplete(() =>
        {
            (glowBox.AnchoredPosition, glowBox.Scale, glowBox.Active) = (cell, Vector2.One, true);
            glowBox.AnimateScale(1.05f, .5f).Ease(Ease.SineInOut).PingPong();
        });
    }

    public override void OnHintHidden()
    {
        foreach (var part in new[] { glowBox, helpArrow_V, helpArrow_H })
        {
            part.KillAnimations();
            part.Active = false;
        }
    }

    /// <summary>It was laid into the cell, and comes back from there.</summary>
    IEnumerator<Wait> ComeBack(SceneObject sticker, SceneObject cell)
    {
        using var rest = Host.Rest();
        var home = sticker.AnchoredPosition;
        sticker.CanvasPosition = cell.CanvasMiddle;
        sticker.AnimateAnchoredPosition(home, BackSeconds).Delay(BeforeBack).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(BeforeBack + BackSeconds);
        ShowNextSoon();
    }

    /// <summary>In the first puzzle the hand comes after each sticker.</summary>
    void ShowNextSoon()
    {
        if (LevelCount == 1 && FamilySwitch.Hints.IsOn) Host.CallAnew(BeforeNextHint, Host.GameplayModeHelp);
    }

    static Animation Grow(SceneObject arrow, Vector2 from, Vector2 size)
    {
        (arrow.AnchoredPosition, arrow.Size, arrow.Active) = (from, Vector2.Min(size, new(24)), true);
        return arrow.AnimateSize(size, .5f);
    }

    /// <summary>A child meets all stickers before one comes again.</summary>
    StickerPuzzle Choose(int count)
    {
        var all = World.Resources.In("Texture/" + StickerPictures.TrimEnd('/')).Select(Path.GetFileNameWithoutExtension).OfType<string>().ToList();
        var used = new UsedObjects(Row.Id);
        var puzzle = StickerPuzzle.Choose(used.Open(all), count) ?? StickerPuzzle.Choose(used.Open(all, all.Count), count)!;
        used.Add(puzzle.Stickers);
        return puzzle;
    }

    void UseSmallPanel()
    {
        imgAnsPatter.Sprite = Pictures + "panel-4";
        imgAnsPatter.NativeSize();
    }

    void AddSticker(string name)
    {
        var place = clone_Ans.Copy(AnswersPanel.Need("Places"));
        (place.Active, place.Scale) = (true, Vector2.Zero);
        var sticker = place.Need("Ans");
        sticker.Need<Picture>().Sprite = StickerPictures + name;
        sticker.Need<DragStart>().dragStartValue = name;
        sticker.Name = "Ans_" + name;
        stickers.Add(place);
        Ask(sticker, QuestionPanel.Children.First(cell => cell.Need<DropZone>().dragDropValue == name));
    }
}
