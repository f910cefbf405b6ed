using Pemko.Game.Shell;
using Pemko.Game.Shell.Fitting;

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
        if (CanvasAutoScalar.Instance is { } fitting) fitting.ReferenceResolution = new(1136, 640);
        Scroll.Moved += OnScrolled;
    }

    protected override void OnEnabled()
    {
        BackgroundMusicController.Instance.stopbackgroundmusic();
        if (Stack.MainMenu is { } home) home.Active = false;
    }

    protected override void OnStarted() => World.Prepare().Tree(Content);

    void Leave()
    {
        Stack.Remove(Object);
        if (StackManager.IsBuilt(Room)) Stack.SpawnUIScreen(Room);
        else if (Stack.MainMenu is { } home)
        {
            home.Active = true;
            Stack.StartRoutine(BackgroundMusicController.Instance.MainMenuBackgroundMusic(false));
        }
    }
}
