using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>Every activity, from Play to the next one. A new mode joins with a line.</summary>
public class ActivityTests
{
    public static TheoryData<int> Modes =>
    [
        1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 20, 21, 22, 23, 26, 27, 28,
        38, 42, 44,
    ];

    /// <summary>Those in which nothing is wrong, or in which a child errs in another way.</summary>
    public static TheoryData<int> Forgiving => [25, 29, 35, 36, 43];

    [Theory]
    [MemberData(nameof(Modes))]
    [MemberData(nameof(Forgiving))]
    public void A_child_who_knows_everything(int mode)
    {
        using var child = new ActivityPlayer(mode);
        int questions = child.Open.Count(question => question.IsCounted);

        child.AnswerAll();

        Assert.Equal((questions, questions, 0), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
        child.Stage.Until(() => ActivityView.Instance != child.Host, 20, "the next activity");
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void A_child_who_errs_first(int mode)
    {
        using var child = new ActivityPlayer(mode);
        int questions = child.Open.Count, wrong = 0;

        while (!child.Host.IsLevelCompleted)
        {
            int open = child.Open.Count;
            if (child.AnswerWrong() && child.AnswerWrong()) wrong++;
            Assert.Equal(open, child.Open.Count);
            child.AnswerRight();
            child.Stage.Wait(2);
        }

        Assert.Equal((questions, questions - wrong, wrong), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
    }

    /// <summary>What is left can be answered as ever, and nothing hangs about.</summary>
    [Theory]
    [MemberData(nameof(Modes))]
    [MemberData(nameof(Forgiving))]
    public void A_wild_child(int mode)
    {
        using var child = new ActivityPlayer(mode, new() { Seed = mode });
        child.BeWild(mode);

        child.AnswerAll();
        child.Stage.Wait(4);
        Assert.True(InputController.canInput);
        Assert.Empty(child.Host.DragLayer.Children);
        Assert.False(ActivityModel.Instance!.isDragObject);
    }
}
