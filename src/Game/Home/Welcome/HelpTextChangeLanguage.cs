using Pemko.Game.Localisation;

namespace Pemko.Game.Home.Welcome;

/// <summary>"Change the language here", in the words of the machine's language: whoever needs the hint can't read the game's.</summary>
public sealed class HelpTextChangeLanguage : Component
{
    protected override void OnStarted()
    {
        var (label, code) = (Object.Need<Label>(), LocaleManager.DeviceSystemLanguage.ToUpperInvariant());
        label.Font = LocaleManager.Instance.GetFontFromLocale(LocaleManager.DeviceSystemLanguage);
        label.setTextWithID("txtChangeLanguageHere_" + code);
    }
}
