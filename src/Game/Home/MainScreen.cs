using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>The home screen: Play in the middle, the child's own places to the right, the parents' buttons to the left.</summary>
public sealed class MainScreen : LiveInstance<MainScreen>, IAnswersBack
{
    /// <summary>Dims the home screen while the child's name is typed.</summary>
    public SceneObject? userNameBlackBg { get; set; }

    public SceneObject? btn_play { get; set; }

    public bool OnBackButton()
    {
        if (userNameBlackBg is not { Active: true }) return true;
        InputController.Instance.DisableInputForDelay(.5f);
        return false;
    }

    public void OnPlayPressed(SceneObject pressed)
    {
        if (this.AnswerPress(pressed, click: AudioManager.Instance.PlayGameplayClickSound)) GameplayUI.Instance!.StartPlay();
    }

    /// <summary>Answers a press on any of the smaller buttons.</summary>
    public void OnButtonPressed(SceneObject pressed) => this.AnswerPress(pressed);

    protected override void OnStarted()
    {
        InputController.Instance.DisableInputForDelay(2);
        StackManager.Instance.PushScreen(Object);
    }
}
