using Pemko.Game.Home.Languages;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>A language could not be fetched. There is never a second one. With it goes the choice of a language, and the game speaks as before.</summary>
public sealed class CommonPopup : Component
{
    static StackManager Stack => StackManager.Instance;

    protected override void OnEnabled()
    {
        Stack.isCommonPopup = true;
        InputController.Instance.DisableInputForDelay(.5f);
    }

    protected override void OnDisabled()
    {
        if (World.IsEnding) return;
        Stack.isCommonPopup = false;
        InputController.Instance.DisableInputForDelay(1);
        LanguageChoice.CloseInFront();
        PreferedLangugaeController.Instance.SetPrefsForSelectLanguageFlow();
    }
}
