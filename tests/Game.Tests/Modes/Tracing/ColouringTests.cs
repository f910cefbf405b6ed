using Pemko.Engine.Drawing;
using Pemko.Game.ModeHost;
using Pemko.Game.Modes.Tracing.Colouring;

namespace Pemko.Game.Tests.Modes.Tracing;

public class ColouringTests
{
    /// <summary>A wrong colour leaves a thing white, counts as a wrong answer every time, and the thing can still be coloured. So can one that the hand has painted.</summary>
    [Theory]
    [InlineData(47, 6)]
    [InlineData(50, 8)]
    public void A_child_colours_everything_after_some_errors(int mode, int count)
    {
        using var child = new ActivityPlayer(mode, new() { Seed = mode });
        var board = (ColouringBoard)child.Host.Mode!;
        var stage = child.Stage;
        Assert.Equal(count, board.Things.Count);
        stage.Until(() => board._handHelp.Active, 12, "the hand");
        stage.Wait(3.5);

        int wrong = 0;
        foreach (var thing in board.Things)
        {
            if (thing.Wanted != board.Selected.swatchColor)
            {
                Tap(thing);
                wrong++;
                Assert.False(thing.isFilled);
            }
            var pot = board.swatchPanel.GetInChildren<SelectionSwatch>().First(swatch => swatch.swatchColor == thing.Wanted);
            if (wrong % 2 == 0) Tap(pot);
            else child.Answer(pot.Object, thing.Object);        // the colour is carried from its pot
            Tap(thing);
            Assert.True(thing.isFilled);
            Tap(thing);
        }

        stage.Wait(1);
        Assert.All(board.Things, thing => Assert.Equal(thing.Wanted, thing.Image.Tint));
        Assert.Equal((count + wrong, count, wrong), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
        Assert.True(child.Host.IsLevelCompleted);
        stage.Until(() => ActivityView.Instance != child.Host, 8, "the next activity");

        void Tap(Engine.Scene.Component target)
        {
            stage.Press(target.Object.CanvasMiddle);
            stage.Release();
            stage.Wait(.7);
        }
    }

    /// <summary>Whatever the colours were, no form is of one colour, and no outline has two meanings.</summary>
    [Fact]
    public void Outlines_tell_the_colour_without_doubt()
    {
        using var child = new ActivityPlayer(47);
        for (int round = 0; round < 12; round++)
        {
            child.Play(47);
            var board = (Mode47)child.Host.Mode!;
            var examples = board.questionPanel.Children.Select(form => (Outline: form.Need<Picture>("Outline").Tint, Fill: form.Need<Picture>("Image").Tint)).ToList();
            Assert.All(examples, example => Assert.NotEqual(example.Outline, example.Fill));
            Assert.Equal(4, examples.Select(example => example.Outline).Distinct().Count());
            Assert.All(board.Things, thing => Assert.Contains((thing.Object.Need<Picture>("Outline").Tint, thing.Wanted), examples));
        }
    }
}
