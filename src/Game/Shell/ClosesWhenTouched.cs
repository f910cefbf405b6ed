namespace Pemko.Game.Shell;

/// <summary>The ground around a popup: a touch on it leads back. Keys don't reach it, they have the cross.</summary>
public sealed class ClosesWhenTouched : Component, IPointerClick
{
    /// <summary>Whoever presses a button twice would open the popup and close it at once.</summary>
    const float SecondsUntilReady = 1.2f;

    bool isReady;

    public void OnPointerClick(PointerData pointer)
    {
        if (!isReady || !InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(.5f);
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.CloseScreenOf(Object);
    }

    protected override void OnStarted() => CallAfter(SecondsUntilReady, () => isReady = true);
}
