using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>Asks whether the child really wants to go.</summary>
public sealed class QuitGamePopup : Component
{
    public void onYesButtonClick(SceneObject currentItem) => Answer(currentItem, quitGame);

    public void onNoButtonClick(SceneObject currentItem) => Answer(currentItem, stayInGame);

    void quitGame() => World.Device.Quit();

    void stayInGame() => StackManager.Instance.OnBackButtonPressed(true);

    void Answer(SceneObject button, Action answer)
    {
        if (!InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(.3f);
        AudioManager.Instance.PlayButtonClickSound();
        CommonAnimationController.Instance.Object_Scale_Animation(button);
        CallAfter(.3f, answer);
    }
}
