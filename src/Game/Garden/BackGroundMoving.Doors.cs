using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

public sealed partial class BackGroundMoving
{
    const string Room = "PemkoRoomRewamp";

    static StackManager Stack => StackManager.Instance;

    /// <summary>The way out, back to the room from which the child came.</summary>
    public void OnBackButtonPressed(SceneObject button) => this.AnswerPress(button, Leave);

    protected override void OnCreated()
    {
        base.OnCreated();
        Scroll.Moved += OnScrolled;
        things = [.. Content.Children.Where(layer => layer.Name.StartsWith("Before", StringComparison.Ordinal)).SelectMany(layer => layer.Children)];
    }

    protected override void OnStarted() => World.Prepare().Tree(Content);

    void Leave()
    {
        if (StackManager.IsBuilt(Room)) Stack.SpawnUIScreen(Room);
        Stack.Remove(Object);
    }
}
