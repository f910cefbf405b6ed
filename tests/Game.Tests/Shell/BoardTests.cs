using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class BoardTests : EmptyWorld
{
    [Fact]
    public void A_matched_pair_meets_in_the_middle_and_leaves_it_empty()
    {
        var middle = new SceneObject("Middle");
        middle.Add<Group>().Opacity = 0;
        var mover = Picture(new("Image _parent", middle), "Image", 0);
        SceneObject[] cards = [new("Left") { AnchoredPosition = new(-300, 100) }, new("Right") { AnchoredPosition = new(300, 100) }];
        foreach (var card in cards) Picture(new("green_border", card), "Image", 10);

        GameUIController.Instance.ObjectMoveInCenterAnimation(false, cards[0], cards[1], middle);

        Assert.Equal(-290, mover.Find("Obj1")!.CanvasPosition.X, .01f);
        Play(.8);
        Assert.Equal((0, 0), (mover.Find("Obj1")!.AnchoredPosition.X, mover.Find("Obj2")!.AnchoredPosition.X));
        Assert.NotNull(mover.Find("conffitee_Blast"));
        Assert.Equal(1, middle.Need<Group>().Opacity);
        Play(2.6);
        Assert.Equal((false, null, null), (middle.Active, mover.Find("Obj1"), mover.Find("Obj2")));

        middle.Active = true;
        GameUIController.Instance.ObjectMoveInCenterAnimation(false, cards[0], cards[1], middle);
        Play(2);
        GameUIController.Instance.ObjectMoveInCenterAnimation(false, cards[1], cards[0], middle);        // a quick child
        Play(2);
        Assert.Equal((true, 1, 2), (middle.Active, middle.Need<Group>().Opacity, mover.Children.Count(c => c.Name.StartsWith("Obj", StringComparison.Ordinal))));
        Play(1.4);
        Assert.False(middle.Active);
    }

    static SceneObject Picture(SceneObject parent, string name, float x)
    {
        var o = new SceneObject(name, parent) { SizeDelta = new(80), AnchoredPosition = new(x, 0) };
        o.Add<Picture>().Sprite = "ui/star";
        return o;
    }
}
