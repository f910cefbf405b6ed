using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>Asks whether the child really wants to go.</summary>
public sealed class QuitGamePopup : Component
{
    public void onYesButtonClick(SceneObject currentItem) => this.AnswerPress(currentItem, quitGame, after: .3f, rest: .3f);

    void quitGame() => World.Device.Quit();
}
