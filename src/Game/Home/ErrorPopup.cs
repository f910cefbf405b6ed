using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>A popup that says what is amiss and how to go on, and is closed by one button.</summary>
public abstract class ErrorPopup : Component
{
    public void OnClose(SceneObject button) => this.AnswerPress(button, onBackClick, after: .4f);

    /// <summary>By now the way back may have closed it already.</summary>
    public void onBackClick()
    {
        if (StackManager.Instance.PeekScreen() == Object) StackManager.Instance.OnBackButtonPressed(true);
    }
}
