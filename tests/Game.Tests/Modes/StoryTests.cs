using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Modes.Story;

namespace Pemko.Game.Tests.Modes;

public class StoryTests
{
    const int Stories = 5;

    /// <summary>The friends play it twice, whatever they are interrupted in before.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void A_story_is_put_in_order_and_played(int story)
    {
        using var child = Open(story);
        var last = child.Open[^1].StartObject!.Need<StoryCard>();
        int times = 0;
        bool wasActing = false;

        child.Stage.Tap("Ans_1");
        child.Stage.Wait(.7);
        Assert.True(child.Open[0].StartObject!.Need<StoryCard>().IsActing);
        child.AnswerWrong();
        Assert.False(child.Open[0].StartObject!.Need<StoryCard>().IsActing);
        while (child.Open.Count > 0) child.AnswerRight();
        child.Stage.Until(() =>
        {
            if (last.IsActing && !wasActing) times++;
            wasActing = last.IsActing;
            return ActivityView.Instance != child.Host;
        }, 70, "the next activity");

        Assert.Equal(2, times);
        Assert.Equal((3, 2, 1), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_wild_child_can_still_finish(int seed)
    {
        using var child = Open(seed);
        child.BeWild(seed);

        while (child.Open.Count > 0) child.AnswerRight();
        child.Stage.Until(() => ActivityView.Instance != child.Host || child.Host.Mode is not Mode41, 70, "the next activity");
    }

    /// <summary>It was let go beside its place and tapped at once, while another finger was already on the next card.</summary>
    [Fact]
    public void A_card_on_its_way_home_is_seen_again_whatever_other_fingers_do()
    {
        using var child = Open(1);
        var (stage, card) = (child.Stage, child.Open[0].StartObject!);
        stage.Press("Ans_2", 2);
        stage.Press(card.CanvasMiddle, 1);
        stage.Move(new Vector2(0, 250), .2, 1);
        stage.Release(1);
        stage.Press(card.CanvasMiddle, 1);
        stage.Release(1);
        stage.Move(new Vector2(0, 250), .1, 2);
        stage.Wait(1);
        Assert.Equal(1, card.Need<Group>().Opacity);
    }

    static ActivityPlayer Open(int story) => new(41, prepare: () => new UsedObjects(41).Add(Enumerable.Range(1, Stories).Where(other => other != story).Select(other => $"{other}")));
}
