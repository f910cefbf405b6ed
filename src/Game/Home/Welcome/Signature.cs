using Pemko.Game.Localisation;

namespace Pemko.Game.Home.Welcome;

/// <summary>The founder's name as it stands below a letter.</summary>
public sealed class Signature : Component
{
    protected override void OnEnabled()
    {
        LocaleManager.OnLocaleChangedEvent += Sign;
        Sign(LocaleManager.Instance.currentLocale);
    }

    protected override void OnDisabled() => LocaleManager.OnLocaleChangedEvent -= Sign;

    void Sign(Locale language) => Object.Need<Label>().Text = "-" + LocalizationExtention.GetTextFromID("txt_messagefromrulo1");
}
