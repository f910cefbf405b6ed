using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>A language could not be fetched. There is never a second one.</summary>
public sealed class CommonPopup : Component
{
    public void OnClosebtnPressed(SceneObject button) => this.AnswerPress(button, Close);

    protected override void OnEnabled()
    {
        StackManager.Instance.isCommonPopup = true;
        InputController.Instance.DisableInputForDelay(.5f);
    }

    protected override void OnDisabled()
    {
        StackManager.Instance.isCommonPopup = false;
        InputController.Instance.DisableInputForDelay(1);
    }

    void Close() => StackManager.Instance.OnBackButtonPressed(true);
}
