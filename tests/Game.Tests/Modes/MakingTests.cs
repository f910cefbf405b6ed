using Pemko.Engine.Drawing;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Modes.Making.IceCream;
using Pemko.Game.Modes.Making.Juice;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>Activities in which something is made for Pemko. Whatever a child does before, the hint hand always knows how it goes on.</summary>
public class MakingTests
{
    const int Juice = 39, IceCream = 40;

    [Theory]
    [InlineData(IceCream, "EN", 0)]
    [InlineData(IceCream, "DE", 0)]
    [InlineData(IceCream, "EN", 150)]
    [InlineData(IceCream, "EN", 400)]
    [InlineData(Juice, "EN", 0)]
    [InlineData(Juice, "DE", 100)]
    [InlineData(Juice, "EN", 400)]
    public void Any_child_finishes(int mode, string language, int wildMoves)
    {
        using var child = Begin(mode, wildMoves, language);
        if (wildMoves > 0) child.BeWild(wildMoves, wildMoves);

        Follow(child, () => ActivityView.Instance != child.Host);

        child.Stage.Until(() => ActivityView.Instance is { Mode: not null } next && next != child.Host && InputController.canInput, 30, "the next activity");
        Assert.Equal(mode == Juice ? 1 : 0, ReportCardController.Instance!._ReportCardDataList.Where(card => card.ModeId == mode).Sum(card => card.TotalQuestionCount));
    }

    /// <summary>Another one takes the place of the first, and each can be dipped into colours.</summary>
    [Fact]
    public void A_cone_keeps_its_form_in_another_colour()
    {
        using var child = Begin(IceCream, 1);
        Follow(child, () => Mode40_Content.Instance!.currentStep == IceCreamModeSteps.Cone && child.Host.AcceptsTouch);
        foreach (int cone in new[] { 1, 3 })
        {
            child.Answer(child.Host.ModeObj!.Need($"MainContent/Step_Cone/AnsParent_{cone}/Ans_{cone}"), Mode40_Content.Instance!.ConeContainer);
            child.Stage.Wait(2);
        }

        Follow(child, () => Mode40_Content.Instance!.currentStep == IceCreamModeSteps.IceCream);

        Assert.Equal("Cone3_1", ((ConeStep)Mode40_Content.Instance!.Steps[0]).Cone!.Need<Picture>().SpriteName);
        Assert.True(child.Host.ModeObj!.Find("MainContent/Step_Cone/AnsParent_1/Ans_1") is { Active: true });
    }

    [Fact]
    public void Another_flavour_takes_the_place_of_the_first()
    {
        using var child = Begin(IceCream, 1);
        Follow(child, () => Mode40_Content.Instance is { currentStep: IceCreamModeSteps.IceCream } && child.Host.AcceptsTouch);
        var (parlour, spoon) = (Mode40_Content.Instance!, child.Host.ModeObj!.GetInChildren<ScoopStep>(includeHidden: true).First().Ans_Spoon);
        foreach (int flavour in new[] { 1, 3, 4 })
        {
            child.Stage.Wait(1);
            child.Answer(child.Host.ModeObj!.Need($"MainContent/Step_IceCream/AnsParent_{flavour}/Ans_{flavour}"));
            child.Stage.Until(() => spoon.Active && child.Host.AcceptsTouch, 4, "the full spoon");
            child.Answer(spoon, parlour.ConeContainer);
            child.Stage.Wait(3);
            Assert.EndsWith($"_{flavour}", parlour.Step.Target!.Need<Picture>("imgTarget").SpriteName);
        }
    }

    /// <summary>The lower juice is right: it stays, and only the other fruit comes back. When the first one is wrong, both do.</summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(1, 0, 0)]
    public void Juice_must_be_mixed_in_its_order(int first, int second, int layersLeft)
    {
        using var child = Begin(Juice, 3);
        Follow(child, () => Mode39.Instance!.ModeStepId == 3 && child.Host.AcceptsTouch);
        var kitchen = Mode39.Instance!.Kitchen;
        var colours = kitchen.finalJuiceColorPair.Union(Mode39.Instance.Trolly.Wanted).ToList();

        foreach (int colour in new[] { first, second })
        {
            var fruit = kitchen.FruitBox.SelectMany(box => box.Children).Single(one => Mode39.Instance.ColourOf(one) == colours[colour]);
            child.Answer(fruit, kitchen.ObjectContainer.Object);
            child.Stage.Until(() => child.Host.AcceptsTouch, 5, "the fruit in the mixer");
            if (colour == first) child.Stage.Until(() => child.Host.HandObj.Object.Active, 4, "the hand at the button of the mixer");
            child.Answer(kitchen.Mixer.Switch);
            child.Stage.Wait(1);
            child.Stage.Until(() => child.Host.AcceptsTouch, 15, "the juice");
        }

        Assert.Equal((3, 1, 0), (Mode39.Instance.ModeStepId, child.Report.TotalWrongCount, child.Report.TotalAnswerCount));
        Assert.Equal(3 - layersLeft, kitchen.FruitBox.Sum(box => box.Children.Count));
        Assert.Equal(layersLeft, kitchen.imgGlass.Layers.Sum(layer => layer.FillAmount));
    }

    static ActivityPlayer Begin(int mode, int seed, string language = "EN") =>
        new(mode, new() { Seed = seed }, () => LocaleManager.Instance.ChangeLocale(language));

    /// <summary>Does what the hint hand would show.</summary>
    static void Follow(ActivityPlayer child, Func<bool> isOver)
    {
        for (int most = 600; !isOver(); most--)
        {
            Assert.True(most > 0, $"mode {child.Host.Row.Id} can't be finished: {child.Host.Mode?.HelpStep}");
            if (child.Host is { AcceptsTouch: true, helpObjectDetailsList.Count: > 0 }) child.AnswerRight();
            child.Stage.Wait(.25);
        }
    }
}
