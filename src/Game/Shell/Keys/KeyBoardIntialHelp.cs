using Pemko.Game.Home;
using Pemko.Game.Localisation;

namespace Pemko.Game.Shell.Keys;

/// <summary>Shows a family with a keyboard which keys the game knows. Any key or click closes it.</summary>
public sealed class KeyBoardIntialHelp : Component
{
    /// <summary>No language is chosen yet: it speaks that of the machine.</summary>
    protected override void OnEnabled()
    {
        Object.SpeakIn(LocaleManager.DeviceSystemLanguage);
        World.Input.Typed.Hear(HandleKey);
        World.Pointers.Pressing.Hear(HandlePress);
    }

    protected override void OnDisabled()
    {
        if (World.IsEnding) return;
        InputController.Instance.DisableInputForDelayKeyBoard(1);           // the touch that closed it presses nothing behind it
        PreferedLangugaeController.Instance.InitialHelp(false);
    }

    /// <summary>Escape is the back key anyway; acting on it here too would go back twice.</summary>
    void HandleKey(InputEvent input)
    {
        if (input.Kind == InputKind.KeyDown && input.Key != Key.Escape) Close();
    }

    void HandlePress(PointerData pointer) => Close();

    void Close()
    {
        if (StackManager.Instance.PeekScreen() == Object) StackManager.Instance.OnBackButtonPressed(false);
    }
}
