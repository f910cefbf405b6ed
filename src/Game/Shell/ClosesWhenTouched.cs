using Pemko.Engine.Input;

namespace Pemko.Game.Shell;

/// <summary>The ground around a popup: a touch on it leads back. Keys don't reach it, they have the cross.</summary>
public sealed class ClosesWhenTouched : Component, IPointerClick
{
    public void OnPointerClick(PointerData pointer)
    {
        if (!InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(.5f);
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.CloseScreenOf(Object);
    }
}
