using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>Next, Close and the button that says the instruction again. They slide in and out of the screen.</summary>
public sealed class GameplayControls : Component
{
    const float SlideSeconds = .2f, NextAway = -200, CloseAway = 200, NextShown = 0, CloseShown = 0;

    public SceneObject NextButton { get; set; } = null!;

    /// <summary>Holds what leads home.</summary>
    public SceneObject CloseButton { get; set; } = null!;

    public void EnableNextbutton() => Slide(NextButton, NextShown);

    public void DisableNextbutton() => Slide(NextButton, NextAway);

    public void EnableClosebutton() => Slide(CloseButton, CloseShown);

    public void DisableClosebutton() => Slide(CloseButton, CloseAway);

    public void ButtonAnimation(bool IsDisable, float Delay, bool IsEnableNext)
    {
        Slide(NextButton, IsDisable ? NextAway : NextShown, Delay);
        Slide(CloseButton, IsDisable ? CloseAway : CloseShown, Delay);
    }

    public void OnNextButtonClickByButton(SceneObject pressed)
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        GameplayUI.Instance!.NextButtonClick();
    }

    public void OnCloseButtonClick(SceneObject pressed)
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.OnBackButtonPressed(true);
    }

    public void onAudioButtonClick(SceneObject pressed)
    {
        if (InputController.canInput) GameplayUI.Instance!.Screen?.Get<IPlayScreen>()?.onAudioButtonClick(pressed);
    }

    /// <summary>The last word counts: a slide that was asked for earlier doesn't happen any more.</summary>
    static void Slide(SceneObject control, float y, float delay = 0)
    {
        control.KillAnimations();
        control.AnimateAnchoredY(y, SlideSeconds).Delay(delay).Ease(Ease.Linear);
    }
}
