using Pemko.Engine.Drawing;
using Pemko.Engine.Skeletons;
using Pemko.Game.DragDrop;
using Pemko.Game.Modes.Feeding;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>The hungry friends at the table.</summary>
public class FeedingTests
{
    const int Feeding = 37;

    [Fact]
    public void Two_tables_of_healthy_food_and_the_friends_take_turns()
    {
        using var child = new ActivityPlayer(Feeding);
        var mode = (Mode37)child.Host.Mode!;
        Assert.Equal(mode.Zuli, mode.Eater);
        var first = Foods(mode);
        Assert.Equal(2, child.Open.Count);

        child.AnswerRight();
        child.Stage.Wait(.3);
        child.AnswerRight();
        child.Stage.Until(() => child.Open.Count == 2, 5, "another four foods");
        Assert.Empty(first.Intersect(Foods(mode)));
        child.AnswerAll();

        Assert.Equal((4, 4, 0), (child.Report.TotalQuestionCount, child.Report.TotalAnswerCount, child.Report.TotalWrongCount));
        child.Play(Feeding);
        mode = (Mode37)child.Host.Mode!;
        Assert.Equal(mode.Pemko, mode.Eater);
    }

    [Fact]
    public void What_is_not_healthy_is_refused_once_at_a_time()
    {
        using var child = new ActivityPlayer(Feeding);
        var mode = (Mode37)child.Host.Mode!;
        var skeleton = mode.Zuli.Object.Need<Skeleton>();
        List<string> refusals = [];
        skeleton.Started += name => { if (mode.Zuli.Refusals.Contains(name)) refusals.Add(name); };
        var sweet = mode.Plates.Select(plate => plate.Food).First(food => food.Need<DragStart>().dragStartValue == "0");

        for (int i = 0; i < 3; i++) Offer();
        Assert.Equal(["Z_Saying_No"], refusals);
        child.Stage.Wait(4);
        Offer();

        Assert.Equal(["Z_Saying_No", "Eat_Unhealthy_Food"], refusals);
        Assert.Equal(2, child.Open.Count);
        child.Stage.Wait(.2);
        Assert.Equal(1, sweet.Need<Group>().Opacity);

        void Offer()
        {
            child.Stage.Press(sweet.CanvasMiddle);
            child.Stage.Move(child.Open[0].EndObject!.CanvasMiddle, .1);
            child.Stage.Release();
            child.Stage.Wait(.05);
        }
    }

    [Fact]
    public void A_wild_child()
    {
        using var child = new ActivityPlayer(Feeding);
        child.BeWild(Feeding);

        child.AnswerAll();
        child.Stage.Wait(4);
        Assert.True(InputController.canInput);
        Assert.Empty(child.Host.DragLayer.Children);
    }

    [Fact]
    public void No_food_comes_twice_before_its_kind_is_used_up()
    {
        using var stage = Stage.Start();
        stage.Wait(2.5);
        var names = Enumerable.Range(0, 8).SelectMany(_ => Game.Modes.Feeding.Foods.Choose(Feeding)).Select(food => food.imgName).ToList();

        Assert.Equal(32, names.Distinct().Count());
        Assert.Equal(4, Game.Modes.Feeding.Foods.Choose(Feeding).Count);
    }

    static List<string> Foods(Mode37 mode) => [.. mode.Plates.Select(plate => plate.Food.Need<Picture>().SpriteName)];
}
