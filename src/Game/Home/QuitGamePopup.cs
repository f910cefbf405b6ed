using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>Asks whether the child really wants to go. Small hands that hammer on the keys don't end the game: a key has to hold the button for a moment.</summary>
public sealed class QuitGamePopup : Component
{
    const float HeldSeconds = 1, BackSeconds = .2f;

    /// <summary>Fills the button while a key holds it.</summary>
    public Picture Held { get; set; } = null!;

    bool IsKeyHeld => World.Keyboard.IsHeld(Key.Enter) || World.Keyboard.IsHeld(Key.Space);

    public void onYesButtonClick(SceneObject currentItem)
    {
        if (IsKeyHeld) StartRoutine(Hold());
        else this.AnswerPress(currentItem, quitGame, after: .3f, rest: .3f);
    }

    /// <summary>Behind the words.</summary>
    protected override void OnCreated() => Held.Object.MakeFirst();

    IEnumerator<Wait> Hold()
    {
        AudioManager.Instance.PlayButtonClickSound();
        Held.KillAnimations();
        var filling = Held.AnimateFill(1, HeldSeconds).Ease(Ease.Linear);
        yield return Wait.Until(() => filling.IsOver || !IsKeyHeld);
        if (Held.FillAmount >= 1) quitGame();
        else
        {
            filling.Kill();
            Held.AnimateFill(0, BackSeconds);
        }
    }

    void quitGame() => World.Device.Quit();
}
