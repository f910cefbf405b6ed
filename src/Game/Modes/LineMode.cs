using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes;

/// <summary>What all boards on which lines are drawn have in common: they fill both columns, pop in block by block and flash at the end.</summary>
public abstract class LineMode : Mode
{
    /// <summary>Lines that stay are glad by themselves, before all flash.</summary>
    const float AfterKeptLine = .8f;

    protected LineBoard Board => Object.Need<LineBoard>();

    IEnumerable<SceneObject> Blocks => Board.Questions.Concat(Board.Answers);

    /// <summary>What belongs together.</summary>
    protected List<SceneObject[]> Partners { get; } = [];

    /// <summary>The blocks of a row pop up together; else one column comes after the other.</summary>
    protected virtual bool ComesInRows => false;

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (IsLevelCompleted) CallAfter(Board.KeepsLines ? AfterKeptLine : 0, Celebrate);
    }

    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        foreach (var line in Object.GetInChildren<Ribbon>()) line.Vanish();
        return BoardMotion.PopOut(Blocks);
    }

    protected virtual void Celebrate()
    {
        foreach (var block in Blocks)
        {
            block.AnimateScale(1, .1f).Ease(Ease.BackOut);
            World.Effects.Spawn("Flash", block);
        }
    }

    /// <summary>Gives each item a block in both columns, in different orders, and asks for the line between them.</summary>
    /// <param name="word">What is said when the two are joined.</param>
    /// <param name="reorder">A last word on the order of the answers.</param>
    protected void Join(List<string> items, Func<string, string>? word, Action<SceneObject, string> question, Action<SceneObject, string> answer,
        Action<List<string>>? reorder = null)
    {
        int count = Math.Min(items.Count, Board.Questions.Count);
        var (questions, answers) = (items.Take(count).ToList(), items.Take(count).ToList());
        answers.Shuffle();
        reorder?.Invoke(answers);
        for (int i = 0; i < count; i++)
        {
            Board.Questions[i].Need<DragStart_Line>().dragStartValue = questions[i];
            question(Board.Questions[i], questions[i]);
            Board.Answers[i].Need<DropZone_Line>().dragDropValue = answers[i];
            answer(Board.Answers[i], answers[i]);
        }
        foreach (var item in questions)
        {
            var (from, to) = (Board.Questions[questions.IndexOf(item)], Board.Answers[answers.IndexOf(item)]);
            Partners.Add([from, to]);
            Ask(from, to, word?.Invoke(item));
        }
        List<SceneObject> left = [.. Board.Questions.Take(count)], right = [.. Board.Answers.Take(count)], shown = [.. left, .. right];
        foreach (var block in Blocks) (block.Active, block.Scale) = (shown.Contains(block), default);
        foreach (var column in ComesInRows ? [left, right] : new[] { shown }) StartRoutine(BoardMotion.PopIn(column));
    }

    protected static Picture PictureOf(SceneObject block) => block.Need<Picture>("green_border/Content/Ans");

    protected static Label TextOf(SceneObject block) => block.Need<Label>("green_border/Content/Text");

    /// <summary>The letter is also what the block says when it is tapped, and the line that begins there has its colour.</summary>
    protected static void ShowText(SceneObject block, string text, Color colour)
    {
        var label = TextOf(block);
        (label.Object.Active, label.Text, label.Tint) = (true, text, colour);
        (block.Need<LineBlock>().Word, block.Need<LineBlock>().LineColour) = (text.ToUpperInvariant(), colour);
    }

    protected static void ShowPicture(SceneObject block, string picture) => ShowPicture(block, picture, ActivityModel.IdOf(picture).ToLowerInvariant());

    protected static void ShowPicture(SceneObject block, string picture, string? word)
    {
        var shown = PictureOf(block);
        (shown.Object.Active, shown.Sprite) = (true, picture);
        block.Need<LineBlock>().Word = word;
    }
}
