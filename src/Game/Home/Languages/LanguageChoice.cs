using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Languages;

/// <summary>
/// A screen on which a family chooses the language of the game. It stays until the game speaks that language, so that one can choose again when the voices
/// don't come; and however it goes, the first start goes on.
/// </summary>
public abstract class LanguageChoice : Component
{
    protected static PreferedLangugaeController Router => PreferedLangugaeController.Instance;

    protected static LocaleManager Languages => LocaleManager.Instance;

    /// <summary>The family goes on without another language.</summary>
    internal static void CloseInFront()
    {
        if (ScreenTraits.Of(StackManager.Instance.PeekScreen()).IsLanguageChoice) StackManager.Instance.OnBackButtonPressed(true);
    }

    protected void Choose(string code)
    {
        if (code == Languages.currentLocale.languageLocale) Leave();
        else AssetBundleManager.Instance.ChooseLanguage(code);
    }

    /// <summary>The screen that waits for the voices may lie above it.</summary>
    protected void Leave()
    {
        if (StackManager.Instance.PeekScreen() == Object) StackManager.Instance.OnBackButtonPressed(true);
        else StackManager.Instance.Remove(Object);
    }

    protected override void OnEnabled() => LocaleManager.OnLocaleChangedEvent.Hear(OnLocaleChanged);

    protected override void OnDisabled()
    {
        if (!World.IsEnding) Router.SetPrefsForSelectLanguageFlow();
    }

    void OnLocaleChanged(Locale language) => Leave();
}
