using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;

namespace Pemko.Game.Tests.Modes;

/// <summary>What only some boards do.</summary>
public class BoardTests
{
    const double BetweenTaps = .6;

    /// <summary>Three of one group, two of them twice, and one of another in between.</summary>
    [Theory]
    [InlineData(4, "0", new[] { "1", "2", "1", "3" })]
    [InlineData(10, "0", new[] { "1", "2", "1", "3" })]
    [InlineData(10, "1", new string[0])]
    public void Each_group_is_counted_for_itself_if_the_family_wants_it(int mode, string pref, string[] heard)
    {
        using var child = new ActivityPlayer(mode);
        MultiUserController.Instance.SetCurrentChildValue("isShowCountNumberPref", pref, false, false);
        child.Stage.Wait(3);
        var groups = child.Host.Mode!.Object.GetInChildren<GridLayout>().Select(grid => grid.Object)
            .Where(grid => grid.Name == "ImageContent").OrderByDescending(grid => grid.Children.Count).ToList();
        child.Stage.TakeSounds();

        foreach (var (group, picture) in new[] { (0, 0), (0, 0), (0, 2), (1, 1), (0, 2), (0, 1) })
        {
            child.Stage.Tap(groups[group].Children[picture].Path);
            child.Stage.Wait(BetweenTaps);
        }

        Assert.Equal(heard, child.Stage.TakeSounds().Where(sound => sound.Group == SoundGroup.Voice).Select(sound => sound.Clip[(sound.Clip.LastIndexOf('/') + 1)..]));
    }

    /// <summary>By the words that a family reads and by what it sees on the cards, four boards of each kind.</summary>
    [Theory]
    [InlineData(2, "biggest", "smallest")]
    [InlineData(7, "longest", "shortest")]
    [InlineData(9, "more", "fewer")]
    public void The_card_that_the_title_asks_for_is_the_right_one(int mode, string most, string least)
    {
        using var child = new ActivityPlayer(mode);
        for (int i = 0; i < 4; i++)
        {
            child.Play(mode);
            bool isMost = child.Host.Header.Text.Text.Contains(most);
            Assert.NotEqual(isMost, child.Host.Header.Text.Text.Contains(least));
            var right = child.Open[0].StartObject!;
            var cards = right.Parent!.Children.Where(card => card.Active && card.Get<Button>() != null).OrderBy(Seen).ToList();
            Assert.Same(isMost ? cards[^1] : cards[0], right);
        }

        static float Seen(SceneObject card) => card.Find("Pile")?.Children.Count ?? card.Need("Image").Size.Length();
    }

    [Theory]
    [InlineData(4)]
    [InlineData(10)]
    public void A_group_has_as_many_pictures_as_its_number_says(int mode)
    {
        using var child = new ActivityPlayer(mode);
        foreach (var question in child.Open)
        {
            var group = question.StartObject!.Find("green_border/Content/ImageContent") ?? question.EndObject!.Parent!.Need("Row/ImageContent");
            var number = question.StartObject!.Get<DragStart_Line>()?.dragStartValue ?? question.StartObject!.Need<DragStart>().dragStartValue;
            Assert.Equal(number, group.Children.Count.ToString());
        }
    }

    [Fact]
    public void In_a_row_a_piece_that_belongs_nowhere_is_a_wrong_answer()
    {
        using var child = new ActivityPlayer(12);
        var spare = child.Host.OtherObjectListForReportCard[0];

        for (int i = 0; i < 2; i++)
        {
            child.Stage.Press(spare.CanvasMiddle);
            child.Stage.Move(child.Open[0].EndObject!.CanvasMiddle, .25);
            child.Stage.Release();
            child.Stage.Wait(1);
        }
        child.AnswerAll();

        Assert.Equal((1, 0, 1), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
    }

    /// <summary>Another window comes to the front, or the tablet takes the touch back, while a piece hangs over its place or over another one.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(14)]
    [InlineData(25)]
    [InlineData(42)]
    public void Who_leaves_the_game_in_the_middle_of_a_move_has_answered_nothing(int mode)
    {
        using var child = new ActivityPlayer(mode);
        child.Stage.Wait(1);
        int open = child.Open.Count;
        foreach (var place in new[] { child.Open[0].EndObject!, child.Open[^1].EndObject! })
        {
            child.Stage.Press(child.Open[0].StartObject!.CanvasMiddle);
            child.Stage.Move(place.CanvasMiddle, .25);
            child.Stage.World.SetFocus(false);
            child.Stage.Wait(1);
            child.Stage.World.SetFocus(true);
        }
        Assert.Equal((open, 0), (child.Open.Count, child.Report.TotalWrongCount));
        child.AnswerAll();
    }

    [Fact]
    public void Hurried_wrong_lines_leave_the_cards_where_they_are()
    {
        using var child = new ActivityPlayer(22);
        child.Stage.Wait(1);
        var cards = new[] { child.Open[0].StartObject!, child.Open[1].EndObject! };
        var places = cards.Select(card => card.AnchoredPosition).ToList();
        for (int i = 0; i < 5; i++)
        {
            child.Answer(cards[0], cards[1]);
            child.Stage.Wait(.15);
        }
        child.Stage.Wait(1);
        Assert.Equal(places, cards.Select(card => card.AnchoredPosition));
    }

    /// <summary>The board rests after each right answer. The child is on the next piece by then, and in the end waits with it at its place.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(14)]
    [InlineData(42)]
    public void Who_is_quick_does_nothing_twice(int mode)
    {
        using var child = new ActivityPlayer(mode);
        child.Stage.Wait(1);
        var questions = child.Open.ToList();
        foreach (var question in questions)
        {
            child.Stage.Press(question.StartObject!.CanvasMiddle);
            child.Stage.Move(question.EndObject!.CanvasMiddle, .25);
            child.Stage.Wait(question == questions[^1] ? 7 : .1);
            child.Stage.Release();
        }
        child.Stage.Wait(2);
        Assert.Equal((true, 0), (child.Host.IsLevelCompleted, child.Report.TotalWrongCount));
    }

    /// <summary>Children lean on the screen.</summary>
    [Theory]
    [InlineData(14)]
    [InlineData(15)]
    [InlineData(42)]
    public void A_hand_that_rests_on_a_piece_leaves_the_other_one_free(int mode)
    {
        using var child = new ActivityPlayer(mode);
        child.Stage.Wait(1);
        var (resting, open) = (child.Open[^1].StartObject!.CanvasMiddle, child.Open.Count);
        child.Stage.Press(resting, 1);
        child.Stage.Move(resting + new Vector2(20, 0), .1, 1);
        child.Stage.Wait(1.1);
        child.Answer(child.Open[0].StartObject!, child.Open[0].EndObject);
        child.Stage.Wait(1);
        Assert.Equal((open - 1, 0), (child.Open.Count, child.Report.TotalWrongCount));
    }

    /// <summary>Small hands let go near the rim of a card.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(12)]
    [InlineData(14)]
    [InlineData(17)]
    [InlineData(44)]
    public void A_card_takes_its_piece_up_to_the_rim(int mode)
    {
        using var child = new ActivityPlayer(mode);
        child.Stage.Wait(1);
        var (open, card) = (child.Open.Count, child.Open[0].EndObject!.GetInParents<Card>()!.Object);
        child.Stage.Press(child.Open[0].StartObject!.CanvasMiddle);
        child.Stage.Move(Vector2.Transform(card.LowerLeft + card.Size * new Vector2(.06f, .12f), card.ToCanvas), .25);
        child.Stage.Release();
        child.Stage.Wait(1);
        Assert.Equal(open - 1, child.Open.Count);
    }

    /// <summary>On the row that was counted, on the thing that has the shape, from knob to knob: a child means the place that belongs to it.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(13)]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(43)]
    public void What_is_let_go_beside_its_place_counts(int mode)
    {
        using var child = new ActivityPlayer(mode);
        child.Stage.Wait(1.5);
        int right = child.Open.Count;
        while (child.Open.Count > 0)
        {
            var (piece, place) = (child.Open[0].StartObject!, child.Open[0].EndObject!);
            child.Stage.Press(piece.Get<LineBlock>()?.Peg.CanvasMiddle ?? piece.CanvasMiddle);
            child.Stage.Move(place.Get<LineBlock>()?.Peg.CanvasMiddle ?? place.Parent!.Children[0].CanvasMiddle, .25);
            child.Stage.Release();
            child.Stage.Wait(2.5);
            Assert.Equal(--right, child.Open.Count);
        }
        Assert.True(child.Host.IsLevelCompleted);
    }
}
