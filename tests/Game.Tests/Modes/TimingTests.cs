using System.Numerics;
using Pemko.Engine.Sound;
using Pemko.Game.Characters;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Modes.Tracing.Colouring;
using Pemko.Game.Play;

namespace Pemko.Game.Tests.Modes;

/// <summary>When things happen while a child plays. Motions, voices and Pemko count on these times.</summary>
public class TimingTests
{
    [Fact]
    public void A_joined_pair_gets_its_mark_after_its_line_has_gone()
    {
        using var child = new ActivityPlayer(3);
        var line = child.Host.Mode!.Object.Need<LineBoard>().Line;
        child.AnswerRight();

        child.Stage.Wait(1.25);
        Assert.True(line.IsDrawn);
        child.Stage.Wait(.1);
        Assert.False(line.IsDrawn);
        child.Stage.Wait(.4);
        Assert.Equal(0, child.Host.CorrectDoneCount);
        child.Stage.Wait(.1);
        Assert.Equal(1, child.Host.CorrectDoneCount);
    }

    /// <summary>Its last line still shows, or the check mark was about to come.</summary>
    [Theory]
    [InlineData(.2)]
    [InlineData(1.7)]
    public void Whoever_has_solved_a_board_and_leaves_at_once_has_solved_one(double after)
    {
        using var child = new ActivityPlayer(3);
        while (child.Open.Count > 0) child.AnswerRight();
        child.Stage.Wait(after);
        GameplayUI.Instance!.Leave.GoHome();
        child.Stage.Wait(5);
        Assert.Equal(1, GameplayUI.Instance.Cycle.CompletedActivityCount);
    }

    /// <summary>A child who has played a mode before knows it, and is left alone for longer.</summary>
    [Theory]
    [InlineData(14, false, 15)]
    [InlineData(14, true, 20)]
    [InlineData(2, false, 2)]
    [InlineData(2, true, 20)]
    public void The_hint_hand_comes_in_time(int mode, bool known, float after)
    {
        using var child = new ActivityPlayer(2);
        child.Play(mode, () => MultiUserController.Instance.SetCurrentChildValue($"ModeHelp_{mode}", known ? "1" : "0", false, false));

        child.Stage.Wait(after - .1);
        Assert.False(child.Host.HandObj.Object.Active);
        child.Stage.Wait(.2);
        Assert.True(child.Host.HandObj.Object.Active);
    }

    [Fact]
    public void The_hint_hand_stays_away_from_families_who_do_not_want_it()
    {
        using var child = new ActivityPlayer(2);
        child.Play(2, () => MultiUserController.Instance.SetCurrentChildValue("isShowHint", "1", false, false));

        child.Stage.Wait(25);

        Assert.False(child.Host.HandObj.Object.Active);
    }

    [Fact]
    public void The_instruction_is_said_at_once_and_again_after_three_seconds_and_whenever_it_is_asked_for()
    {
        using var child = new ActivityPlayer(2);
        child.Stage.TakeSounds();
        child.Play(14);
        child.Stage.Wait(8);
        child.Stage.Tap(GameplayUI.Instance!.btn_audio.Path);
        child.Stage.Tap(GameplayUI.Instance.btn_audio.Path);
        child.Stage.Wait(3);

        var times = child.Stage.TakeSounds().Where(sound => sound.Clip.EndsWith("Fill the shapes")).Select(sound => sound.Time).ToList();

        Assert.Equal(3, times.Count);
        Assert.Equal(3, times[1] - times[0], .05);
    }

    /// <summary>It may not know that pieces want to be dragged, and each tap would put the usual hint off.</summary>
    [Theory]
    [InlineData(14, false)]
    [InlineData(14, true)]
    [InlineData(15, false)]
    [InlineData(25, false)]
    public void A_child_who_only_taps_is_soon_shown_how_it_goes(int mode, bool places)
    {
        using var child = new ActivityPlayer(mode);
        for (int i = 0; i < 3; i++)
        {
            child.Answer(places ? child.Open[^1].EndObject! : child.Open[^1].StartObject!);
            Assert.False(child.Host.HandObj.Object.Active);
            child.Stage.Wait(1.2);
        }
        child.Stage.Wait(1);
        Assert.True(child.Host.HandObj.Object.Active);
    }

    /// <summary>It has understood how this goes but not where to, and each try, or each tap after a first right answer, would put the usual hint off.</summary>
    [Theory]
    [InlineData(14, false)]
    [InlineData(15, false)]
    [InlineData(14, true)]
    [InlineData(15, true)]
    public void A_child_who_goes_on_trying_gets_the_hand(int mode, bool taps)
    {
        using var child = new ActivityPlayer(mode);
        if (taps)
        {
            child.AnswerWrong();
            child.Stage.Wait(8);
            child.AnswerRight();        // the mistake before it counts no more
        }
        child.Stage.Wait(1);
        for (double began = child.Stage.World.Clock.Now; child.Stage.World.Clock.Now < began + 17; child.Stage.Wait(1.5))
        {
            Assert.False(child.Host.HandObj.Object.Active);
            if (taps) child.Answer(child.Open[0].StartObject!);
            else child.AnswerWrong();
        }
        child.Stage.Until(() => child.Host.HandObj.Object.Active, 6, "the hand");
    }

    /// <summary>The same where the board has a hand of its own.</summary>
    [Theory]
    [InlineData(47)]
    [InlineData(50)]
    public void A_child_who_takes_wrong_colours_gets_the_hand(int mode)
    {
        using var child = new ActivityPlayer(mode);
        var board = (ColouringBoard)child.Host.Mode!;
        child.Stage.Wait(3);
        int tries = 0;
        do
        {
            child.Answer(board.Things.First(thing => thing.Wanted != board.Selected.swatchColor).Object);
            child.Stage.Wait(1.5);
        }
        while (!board._handHelp.Active && ++tries < 20);
        Assert.InRange(tries, 1, 19);
    }

    [Fact]
    public void A_child_who_still_counts_is_not_told_the_number()
    {
        using var child = new ActivityPlayer(10);
        child.Answer(child.Open[0].StartObject!.Need("green_border/Content/ImageContent/Image_1"));
        child.Stage.Wait(10);
        Assert.False(child.Host.HandObj.Object.Active);
    }

    /// <summary>Not even when its finger misses a picture now and then, or it has tried before.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_child_who_counts_all_along_is_left_alone(bool tries)
    {
        using var child = new ActivityPlayer(10);
        var blocks = child.Open.Select(question => question.StartObject!).ToList();
        if (tries) child.AnswerWrong();
        child.Stage.Wait(1.5);
        foreach (var block in blocks)
            foreach (var picture in block.Need("green_border/Content/ImageContent").Children.ToList())
            {
                child.Answer(picture);
                child.Stage.Wait(1.2);
                Assert.False(child.Host.HandObj.Object.Active);
                child.Stage.Press(block.CanvasMiddle + new Vector2(0, block.Size.Y / 2 - 3));
                child.Stage.Release();
                child.Stage.Wait(1.2);
                Assert.False(child.Host.HandObj.Object.Active);
            }
    }

    [Fact]
    public void A_child_who_taps_what_it_has_counted_gets_the_hand()
    {
        using var child = new ActivityPlayer(10);
        var picture = child.Open[0].StartObject!.Need("green_border/Content/ImageContent/Image_1");
        for (int i = 0; i < 20 && !child.Host.HandObj.Object.Active; i++)
        {
            child.Answer(picture);
            child.Stage.Wait(1.2);
        }
        Assert.True(child.Host.HandObj.Object.Active);
    }

    [Fact]
    public void The_hint_hand_goes_when_a_child_taps_a_wrong_card()
    {
        using var child = new ActivityPlayer(5);
        child.Stage.Until(() => child.Host.HandObj.Object.Active, 21, "the hand");

        child.AnswerWrong();

        Assert.False(child.Host.HandObj.Object.Active);
    }

    [Theory, InlineData(3), InlineData(14)]
    public void What_a_finger_moves_stays_with_it(int mode)
    {
        using var child = new ActivityPlayer(mode);
        var (piece, finger) = (child.Open[0].StartObject!, child.Host.centerPanelObj.CanvasMiddle);
        child.Stage.Press(piece.CanvasMiddle);
        child.Stage.Move(finger, .1);
        var moved = piece.Get<DragStart>()?.Carried!.Object ?? child.Host.Mode!.Object.Need<LineBoard>().Line.EndDot;
        Assert.InRange(Vector2.Distance(finger, moved.CanvasPosition), 0, 15);
    }

    [Fact]
    public void A_line_that_was_let_go_can_be_drawn_anew_at_once()
    {
        using var child = new ActivityPlayer(3);
        var (from, to) = (child.Open[0].StartObject!.CanvasMiddle, child.Open[0].EndObject!.CanvasMiddle);
        foreach (var end in new[] { (from + to) / 2, to })
        {
            child.Stage.Press(from);
            child.Stage.Move(end, .1);
            child.Stage.Release();
            child.Stage.Wait(.1);
        }

        Assert.Equal(3, child.Open.Count);
    }

    /// <summary>Neither his greeting of the board nor an encouragement that was due comes between.</summary>
    [Theory]
    [InlineData(.7, 0)]
    [InlineData(2, 8)]
    public void Whoever_has_solved_everything_sees_him_dance_and_may_go_on(double first, double thinks)
    {
        using var child = new ActivityPlayer(2);
        child.Play(15);
        child.Stage.Wait(first);
        while (child.Open.Count > 1) child.Host.Solve(child.Open[0].StartObject!);
        child.Host.callMotivationSoundifidle();
        child.Stage.Wait(thinks);
        child.Host.SetCorrectCount(4, null);

        child.Stage.Wait(2);
        Assert.Equal(0, GameplayUI.Instance!.Controls.NextButton.AnchoredPosition.Y);
        child.Stage.Wait(4);
        Assert.Equal(AnimationState.Complete, LionSpineAnimationController.Instance!.AnimationState);
    }

    [Fact]
    public void Nobody_encourages_a_child_whose_finger_is_busy()
    {
        using var child = new ActivityPlayer(14);
        child.Host.callMotivationSoundifidle();
        child.Stage.Press(new Vector2(0, 240));
        child.Stage.TakeSounds();
        child.Stage.Move(new Vector2(0, -240), 12);
        Assert.DoesNotContain(child.Stage.TakeSounds(), sound => sound.Clip.EndsWith("I believe in you") || sound.Clip.EndsWith("You Can Do It"));
    }

    [Fact]
    public void Pemko_cheers_when_the_last_word_was_said()
    {
        using var child = new ActivityPlayer(16);
        child.AnswerAll();
        child.Stage.Wait(2);

        var sounds = child.Stage.TakeSounds();
        var cheer = sounds.Single(sound => sound.Clip.EndsWith("/JumpSound"));
        var word = sounds.Last(sound => sound.Group == SoundGroup.Voice);

        Assert.True(cheer.Time >= word.Time + child.Stage.World.Sounds.Find(word.Clip)!.Length, $"he cheers at {cheer.Time}, \"{word.Clip}\" began at {word.Time}");
    }
}
