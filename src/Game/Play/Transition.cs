using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>The ways from one screen to another, each read from top to bottom. They run inside a <see cref="Change"/>.</summary>
public sealed class Transition : Component
{
    static GameplayUI Frame => GameplayUI.Instance!;

    internal IEnumerator<Wait> EnterPlay()
    {
        Frame.NextMode.SetModeId();
        yield return Wait.Seconds(.3);
        StackManager.Instance.MainMenu!.Active = false;
        ShowFrame(true);
        BackgroundMusicController.Instance.startGamePlayMusic(.5f);
        GameStart();
    }

    internal IEnumerator<Wait> OnChangeAndMoveBackground()
    {
        var screen = Frame.Screen!;
        Frame.Controls.ButtonAnimation(true, 0, false);
        if (screen.Get<IPlayScreen>() is { } leaving) yield return Wait.For(StartRoutine(leaving.Leave()));
        StackManager.Instance.Remove(screen);
        Frame.NextMode.SetModeId();
        yield return Wait.Seconds(.5);
        GameStart();
    }

    internal IEnumerator<Wait> LeavePlay()
    {
        yield return Wait.Seconds(.3);
        if (Frame.Screen is { } screen) StackManager.Instance.Remove(screen);
        ShowFrame(false);
        StackManager.Instance.MainMenu!.Active = true;
        StackManager.Instance.StartRoutine(BackgroundMusicController.Instance.MainMenuBackgroundMusic(true));
    }

    void GameStart()
    {
        StackManager.Instance.SpawnUIScreen("GamePlay");
        Frame.Controls.ButtonAnimation(false, 1.5f, false);
    }

    static void ShowFrame(bool shown) => Frame.Front.Active = Frame.gamePlayBackground.Object.Active = shown;
}
