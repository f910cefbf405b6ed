namespace Pemko.Game.Shell;

/// <summary>What every button of the game does when it is pressed.</summary>
public static class ButtonPress
{
    /// <summary>
    /// Answers a press on a button of this screen: the button bounces and clicks, and when it has done so comes the action. Until then no other press
    /// counts, and a screen that goes meanwhile takes the action along. With the gate closed nothing happens.
    /// </summary>
    /// <param name="after">Seconds until the action.</param>
    /// <param name="rest">Real seconds for which the gate stays closed at least, so that what the action opens has time to come.</param>
    /// <param name="strong">The bounce that can be seen from across the room.</param>
    /// <param name="click">None: the click of all buttons.</param>
    /// <returns>whether the press counted</returns>
    public static bool AnswerPress(this Component screen, SceneObject button, Action? action = null, float after = .35f, float rest = .5f, bool strong = false, Action? click = null)
    {
        if (!InputController.canInput) return false;
        InputController.Instance.DisableInputForDelay(rest);
        if (strong) GameUIController.Instance.Object_Scale_Animation(button);
        else CommonAnimationController.Instance.Object_Scale_Animation(button);
        (click ?? AudioManager.Instance.PlayButtonClickSound)();
        if (action != null) screen.StartRoutine(Act(action, after));
        return true;
    }

    static IEnumerator<Wait> Act(Action action, float after)
    {
        using (InputController.Instance.Hold(action.Method.Name)) yield return Wait.Seconds(after);
        action();
    }
}
