using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Game.Modes.Puzzle;
using Pemko.Game.Modes.Puzzle.Family;
using Pemko.Game.Modes.Puzzle.Shop;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>What the puzzles do that no other activity does.</summary>
public class PuzzleTests
{
    /// <summary>Whatever order chance gives, and whatever the child swaps in between.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(4, true)]
    public void Strips_become_a_picture(int seed, bool errs)
    {
        using var child = new ActivityPlayer(25, new() { Seed = seed });
        if (errs)
        {
            var strips = child.Open[0].StartObject!.Parent!.Children;
            for (int i = 0; i < 6 && !child.Host.IsLevelCompleted; i++)
            {
                child.Stage.Press(strips[i % 3].CanvasMiddle);
                child.Stage.Move(strips[(i + i / 3 + 1) % 3].CanvasMiddle + new Vector2(0, 90), .2);
                child.Stage.Release();
                child.Stage.Wait(.5);
            }
        }

        child.AnswerAll();

        Assert.True(((Mode25)child.Host.Mode!).MainImage.ActiveInScene);
        Assert.Equal(errs, child.Report.TotalWrongCount > 0);
        child.Stage.Until(() => ModeHost.ActivityView.Instance != child.Host, 20, "the next activity");
    }

    /// <summary>All three are lions, and no child can tell whose nose it is.</summary>
    [Fact]
    public void Pemko_and_his_parents_never_share_a_board_of_stickers()
    {
        using var stage = Stage.Start();
        string[] stickers = ["Pemko_1", "Pemko_3", "Pemko_6", "Father_3", "Father_6", "Mother_3", "Mother_6", "Zuli_1", "Zuli_3", "Qavo_1", "Qavo_3"];
        for (int board = 0; board < 40; board++)
        {
            var rows = StickerPuzzle.Choose(stickers, 3)!.Rows;
            Assert.False(rows.Contains("Pemko") && rows.Intersect(["Father", "Mother"]).Any());
        }
    }

    /// <summary>The other picture shows nothing there, and still takes the touch. However long a child looks for a difference, it errs once.</summary>
    [Fact]
    public void Differences_are_found_on_either_picture()
    {
        using var child = new ActivityPlayer(36);
        var board = (Mode36)child.Host.Mode!;
        foreach (var corner in new Vector2[] { new(-190, 220), new(-190, 216) })
        {
            Touch(board.LeftPanel, corner);
            Assert.Equal((4, 1), (child.Open.Count, child.Report.TotalWrongCount));
        }

        for (int left = 4; left > 0; left--)
        {
            Touch(left % 2 == 0 ? board.LeftPanel : board.RightPanel, child.Open[^1].StartObject!.AnchoredPosition);
            if (left == 3) Touch(board.LeftPanel, new(-190, 220));
        }

        Assert.True(child.Host.IsLevelCompleted);
        Assert.Equal((4, 2, 2), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));

        void Touch(SceneObject picture, Vector2 place)
        {
            child.Stage.Press(Vector2.Transform(place, picture.ToCanvas));
            child.Stage.Release();
            child.Stage.Wait(1);
        }
    }

    /// <summary>The thing itself must reach the trolley, not the finger; what doesn't belong there flies back to its belt.</summary>
    [Fact]
    public void Six_things_of_one_shape_go_home_in_the_trolley()
    {
        using var child = new ActivityPlayer(49);
        var shop = SuperMarketMode_MainContent.Instance!;
        child.Stage.Until(() => InputController.canInput, 12, "that the doors are open");

        Drag(isRight: false, new(0, 0));
        Assert.Equal((0, 12), (shop.QuestionCompleteCount, Things().Count()));
        Drag(isRight: true, new(0, 400));
        Assert.Equal((0, 12), (shop.QuestionCompleteCount, Things().Count()));

        for (int i = 1; i <= SuperMarketMode_MainContent.TotalQuestionCount; i++)
        {
            Drag(isRight: true, new(-155, 0));
            Assert.Equal(i, shop.QuestionCompleteCount);
        }
        Assert.Equal(6, shop.TrolleyPlaces.Children.Count(place => place.Children.Count > 0));
        child.Stage.Until(() => ModeHost.ActivityView.Instance != child.Host, 25, "the next activity");

        IEnumerable<SceneObject> Things() => shop.Belts.SelectMany(belt => belt.Object.Children).Select(block => block.Find("Ans")).OfType<SceneObject>();

        void Drag(bool isRight, Vector2 beside)
        {
            SceneObject? thing = null;
            child.Stage.Until(() => (thing = Things().FirstOrDefault(one => Math.Abs(one.CanvasMiddle.X) < 250
                && one.Need<Picture>().SpriteName.StartsWith(shop.currentItemToCollect + "_") == isRight)) != null && child.Host.AcceptsTouch, 40, "a thing on the belts");
            child.Stage.Press(thing!.CanvasMiddle);
            child.Stage.Move(shop.trollyObjectContainer.CanvasMiddle + beside, .4);
            child.Stage.Wait(.3);
            child.Stage.Release();
            child.Stage.Wait(1.2);
        }
    }

    /// <summary>The thing before it is still on its way back to the belt.</summary>
    [Fact]
    public void A_finger_that_came_too_early_and_only_trembles_takes_nothing_for_good()
    {
        using var child = new ActivityPlayer(49);
        child.Stage.Until(() => InputController.canInput, 12, "that the doors are open");
        foreach (var thing in child.Host.ModeObj!.GetInChildren<Draggable_Mode49>().Where(one => Math.Abs(one.Object.CanvasMiddle.X) < 250).Take(2).ToList())
        {
            var place = thing.Object.CanvasMiddle;
            child.Stage.Press(place);
            child.Stage.Wait(1.5);
            child.Stage.Move(place + new Vector2(3, 0));
            child.Stage.Release();
        }
        child.Stage.Wait(1.5);
        Assert.True(child.Host.AcceptsTouch);
    }

    [Fact]
    public void Wild_fingers_leave_the_shop_in_order()
    {
        using var child = new ActivityPlayer(49);
        var shop = SuperMarketMode_MainContent.Instance!;
        child.Stage.Until(() => InputController.canInput, 12, "that the doors are open");

        child.BeWild(seed: 3, times: 150);
        child.Stage.Wait(1.5);

        Assert.Empty(child.Host.DragLayer.Children);
        Assert.True(child.Host.AcceptsTouch);
        Assert.All(shop.Belts, belt => Assert.False(belt.IsPaused));
        Assert.All(shop.Belts.SelectMany(belt => belt.Object.Children), block => Assert.True(block.Children.Count <= 2));
    }
}
