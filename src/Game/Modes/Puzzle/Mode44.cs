using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Two coloured shapes look for their twins. A third one in the tray is like neither; later only its colours tell it apart.</summary>
public sealed class Mode44 : Mode
{
    const int Shapes = 15, Parts = 3, EasyPlays = 5;

    readonly List<SceneObject> answers = [];

    public SceneObject QuestionPanel { get; set; } = null!;

    /// <summary>The tray, with three answers.</summary>
    public SceneObject BottomPanel { get; set; } = null!;
    public SceneObject AnswersPanel { get; set; } = null!;

    public List<Color> lstColors { get; set; } = [];

    public override void SetUp()
    {
        var children = MultiUserController.Instance;
        int LevelCount = children.GetCurrentChildValueInt("Mode44_LevelCount") + 1;
        children.Remember("Mode44_LevelCount", LevelCount.ToString());
        bool isHard = LevelCount > EasyPlays;
        var shapes = new UsedObjects(Row.Id).Take(Enumerable.Range(1, Shapes).Select(shape => shape.ToString()),
            isHard && ConstantData.GetRandomBoolean ? 1 : 3, fewest: 3);
        var colours = ChooseColours(isHard && ConstantData.GetRandomBoolean);
        answers.AddRange(AnswersPanel.Children);
        List<int> order = [0, 1, 2];
        order.Shuffle();
        for (int i = 0; i < order.Count; i++)
        {
            var (shape, answer) = (shapes[i % shapes.Count], answers[order[i]]);
            answer.Need<ThreeParts>().Show(shape, colours[i]);
            answer.Need<DragStart>().dragStartValue = (i + 1).ToString();
            answer.Scale = Vector2.Zero;
            if (i < QuestionPanel.Children.Count) AddQuestion(QuestionPanel.Children[i], answer, shape, colours[i]);
        }
        BottomPanel.AnimateOpacity(1, .5f).Delay(.3f).Ease(Ease.Linear);
        StartRoutine(BoardMotion.PopIn([.. QuestionPanel.Children, .. answers]));
    }

    public override void PlayInstructionSound()
    {
        if (LocaleManager.InEnglish) Host.Speak("match_the_correct_Shapes", isInstruction: true);
    }

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        answer.Destroy();
        target.Need<Card>().Look = CardLook.Right;
        BoardMotion.BeGlad(target.Need("Shape"));
    }

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (!IsLevelCompleted) return;
        BottomPanel.AnimateOpacity(0, .3f).Delay(.8f);
        QuestionPanel.AnimateAnchoredY(0, .5f).Delay(1).Ease(Ease.CubicInOut);
        QuestionPanel.AnimateScale(1.25f, .5f).Delay(1).Ease(Ease.BackOut);
    }

    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        BottomPanel.AnimateOpacity(0, .3f);
        return BoardMotion.PopOut(QuestionPanel.Children);
    }

    static void AddQuestion(SceneObject card, SceneObject answer, string shape, List<Color> colours)
    {
        card.Need<ThreeParts>("Shape").Show(shape, colours);
        card.Need<DropZone>().dragDropValue = answer.Need<DragStart>().dragStartValue;
        card.Scale = Vector2.Zero;
        Ask(answer, card);
    }

    /// <summary>Three for each shape. The third shape may have the colours of another one, but never on the same parts.</summary>
    /// <param name="share">The first two have one colour in common.</param>
    List<List<Color>> ChooseColours(bool share)
    {
        var all = lstColors.ToList();
        all.Shuffle();
        var (first, second) = (all[..Parts], all.GetRange(share ? Parts - 1 : Parts, Parts));
        List<Color> third;
        do
        {
            all.Shuffle();
            third = all[..Parts];
        }
        while (third.SequenceEqual(first) || third.SequenceEqual(second));
        return [first, second, third];
    }
}
