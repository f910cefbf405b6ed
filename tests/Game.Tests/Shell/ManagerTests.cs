using Pemko.Engine.Scene;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class ManagerTests : EmptyWorld
{
    [Fact]
    public void There_is_always_exactly_one()
    {
        var made = CommonAnimationController.Instance;
        Assert.Same(made, CommonAnimationController.Instance);
        var second = new SceneObject("Second");
        second.Add<CommonAnimationController>();
        world.Step();
        Assert.True(second.IsDestroyed);
        Assert.Same(made, CommonAnimationController.Instance);

        made.Object.DestroyNow();
        Assert.NotSame(made, CommonAnimationController.Instance);
    }

    /// <summary>A popup that is closed and opened again at once.</summary>
    [Fact]
    public void One_that_leaves_makes_room_in_the_same_frame()
    {
        var (old, oldScreen) = (CommonAnimationController.Instance, new SceneObject("Old").Add<SomeScreen>());
        old.Object.Destroy();
        oldScreen.Object.Destroy();
        Assert.Same(old, CommonAnimationController.Instance);       // it may be asked until the frame ends
        var (next, nextScreen) = (new SceneObject("Popup").Add<CommonAnimationController>(), new SceneObject("New").Add<SomeScreen>());
        world.Step();
        Assert.Same(next, CommonAnimationController.Instance);
        Assert.Same(nextScreen, SomeScreen.Instance);
        Assert.False(next.Object.IsDestroyed);
    }

    [Fact]
    public void One_that_was_asked_for_before_it_was_created_stays()
    {
        // as in the main scene: an earlier manager asks for a later one while all of them are being created
        var scene = world.Build(() =>
        {
            var top = new SceneObject("Managers");
            new SceneObject("First", top).Add<AsksEarly>();
            new SceneObject("Stack", top).Add<StackManager>();
            return top;
        });
        world.Step();
        Assert.Same(scene.Find("StackManager")!.Get<StackManager>(), StackManager.Instance);
        Assert.Single(world.Root.GetInChildren<StackManager>(includeHidden: true));
    }

    sealed class SomeScreen : LiveInstance<SomeScreen>;

    sealed class AsksEarly : Component
    {
        protected override void OnCreated() => _ = StackManager.Instance;
    }
}
