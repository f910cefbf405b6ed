using Pemko.Engine.Drawing;
using Pemko.Engine.Testing;
using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Rewards;

public class CollectionBookTests
{
    static MultiUserController Children => MultiUserController.Instance;

    /// <summary>The newest comes first, what was won twice shows once, and what nobody knows any more not at all. Another child's book is its own.</summary>
    [Fact]
    public void The_book_shows_what_this_child_has_won()
    {
        using var stage = Stage.Start();
        stage.Wait(2.5);
        foreach (var toy in new[] { "9", "3", "9", "gone" }) Children.OnWriteGiftData(toy);
        Children.OnWriteStickersData("91", "Block1");

        Assert.Equal(["Toy-9", "Toy-3"], Owned(stage, "Toy", 25));
        Assert.Equal([], Owned(stage, "Stamp", 20));
        Assert.Equal(["Sticker-91"], Owned(stage, "Sticker", 91));
        stage.Tap("StickerScreen/btn_close");
        stage.Until(() => StackManager.Instance.IsHomeInFront, 3, "home");

        Children.OnAddNewUser("Mia", true);
        stage.Wait(1);
        Assert.Equal([], Owned(stage, "Toy", 25));
    }

    static IEnumerable<string> Owned(StagePlayer stage, string page, int all)
    {
        if (StackManager.Instance.IsHomeInFront) stage.Tap("btnShowCase");
        stage.Until(() => StackManager.Instance.GetPeekScreenName() == "StickerScreen", 3, "the book");
        stage.Wait(.5);
        if (page != "Toy") stage.Tap("btn-" + page);
        stage.Wait(1.5);
        var items = stage.World.FindActive("Screen-" + page)!.Children;
        Assert.Equal(all, items.Count);
        return items.Where(item => item.Need<Picture>("Image").Saturation == 1).Select(item => item.Name).ToList();
    }
}
