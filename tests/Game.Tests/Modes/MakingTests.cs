using Pemko.Game.Catalogue.Children;
using Pemko.Game.Localisation;
using Pemko.Game.Modes.Making.IceCream;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>Activities in which something is made, and nothing is wrong.</summary>
public class MakingTests
{
    [Theory]
    [InlineData("EN", 0)]
    [InlineData("DE", 0)]
    [InlineData("EN", 150)]
    [InlineData("EN", 400)]
    public void Pemko_gets_his_ice_cream_from_any_child(string language, int wildMoves)
    {
        using var child = new ActivityPlayer(40, new() { Seed = wildMoves }, () => LocaleManager.Instance.ChangeLocale(language));
        child.Stage.Until(() => Mode40_Content.Instance!.currentStep == IceCreamModeSteps.Cone, 10, "Pemko at the counter");

        if (wildMoves > 0) child.BeWild(wildMoves, wildMoves);
        for (int most = 200; ActivityView.Instance == child.Host && Mode40_Content.Instance is { } parlour; most--)
        {
            Assert.True(most > 0, $"{parlour.currentStep} can't be finished");
            if (child.Host.AcceptsTouch) child.AnswerRight();
            child.Stage.Wait(.5);
        }

        child.Stage.Until(() => ActivityView.Instance is { } next && next != child.Host && InputController.canInput, 20, "the next activity");
        Assert.DoesNotContain(ReportCardController.Instance!._ReportCardDataList, card => card.ModeId == 40 && card.TotalQuestionCount > 0);
    }
}
