using Pemko.Engine.Scene;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>A popup that says what is amiss and how to go on, and is closed by one button.</summary>
public abstract class ErrorPopup : Component
{
    public void OnClose(SceneObject button)
    {
        if (!InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(.5f);
        CommonAnimationController.Instance.Object_Scale_Animation(button);
        AudioManager.Instance.PlayButtonClickSound();
        CallAfter(.4f, onBackClick);
    }

    public void onBackClick() => StackManager.Instance.OnBackButtonPressed(true);
}
