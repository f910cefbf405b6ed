using Pemko.Game.Shell.Fitting;

namespace Pemko.Game.Shell;

/// <summary>
/// A place of its own, such as the friends' rooms or the garden: drawn 640 high, so that it fills the height of every window, however wide. The home screen
/// rests meanwhile, and its tune. From one such place to the next nobody comes through home.
/// </summary>
public sealed class AwayFromHome : Component
{
    const float Width = 1136, Height = 640;

    static readonly PerRun<int> places = new(() => 0);

    IDisposable? silence;

    static SceneObject Home => StackManager.Instance.MainMenu!;

    protected override void OnEnabled()
    {
        places.Value++;
        BackgroundMusicController.Instance.stopbackgroundmusic();
        silence = AudioManager.Instance.HoldMusic();
        Home.Active = false;
        CanvasAutoScalar.Instance!.ReferenceResolution = new(Width, Height);
    }

    protected override void OnDisabled()
    {
        silence?.Dispose();
        if (--places.Value > 0 || World.IsEnding) return;
        CanvasAutoScalar.Instance?.UpdateCanvasScale();         // or home is drawn once in the size of the place that was left
        Home.Active = true;
        BackgroundMusicController.Instance.MainMenuBackgroundMusic(false);
    }
}
