using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>Every activity, from Play to the next one. A new mode joins by its line in the table.</summary>
public class ActivityTests
{
    public static TheoryData<int> Modes => [.. ModeTable.Offered.Select(row => row.Id).Except(playedOtherwise).Except([25, 35, 36, 43])];

    /// <summary>Those in which nothing is wrong, or in which a child errs in another way.</summary>
    public static TheoryData<int> Forgiving => [25, 29, 35, 36, 43];

    /// <summary>They ask for more than taps, pieces and lines, and have tests of their own.</summary>
    static readonly int[] playedOtherwise = [19, 24, 34, 37, 39, 40, 41, 45, 46, 47, 48, 49, 50];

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
