using System.Globalization;
using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Languages;

/// <summary>
/// The very first question, where the machine speaks another language than English: that one, or English? Each shows its own letters, for those who can't
/// read the other's.
/// </summary>
public sealed class InitialLanguageSelect : LanguageChoice
{
    const string English = "EN";

    string DeviceSystemLanguage = English;

    public SceneObject? LeftBox { get; set; }
    public SceneObject? RightBox { get; set; }
    public SceneObject? HeadingLocalized { get; set; }
    public SceneObject? btnContinue { get; set; }

    public string TappedItemCode { get; private set; } = "";

    public void EnglishlanguageSelect() => Pick(English);

    public void DeviceLanguageSelect() => Pick(DeviceSystemLanguage);

    public void OnContinueBtnClick(SceneObject button) => this.AnswerPress(button, () => Choose(TappedItemCode));

    /// <summary>The voices set out at once, so that they are often there when the family has chosen.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        AssetBundleManager.Instance.PrepareLanguage(LocaleManager.DeviceSystemLanguage);
        Offer(LocaleManager.DeviceSystemLanguage);
    }

    protected override void OnStarted() => Take(DeviceSystemLanguage);

    public void localeChange(Locale locale) => Offer(locale.languageLocale);

    void Offer(string code)
    {
        DeviceSystemLanguage = code;
        HeadingLocalized?.SpeakIn(DeviceSystemLanguage);
        var samples = World.Resources.Json<Dictionary<string, string>>("DataFiles/ScriptSamples") ?? [];
        var letters = samples.GetValueOrDefault(DeviceSystemLanguage);
        Show(LeftBox, English, letters == null ? null : samples[English]);
        Show(RightBox, DeviceSystemLanguage, letters);
    }

    /// <param name="letters">None: the first letter of the language's name is enough.</param>
    static void Show(SceneObject? box, string code, string? letters)
    {
        if (box == null || Languages.GetLocaleFromCode(code) is not { } language) return;
        box.Need("Letter").Need<Label>().Text = letters ?? StringInfo.GetNextTextElement(language.languageTitle).ToUpperInvariant();
        var name = box.Need("Text_main").Need<Label>();
        (name.Font, name.Text) = (language.LanguageFont, language.languageTitle);
    }

    void Pick(string code)
    {
        AudioManager.Instance.PlayButtonClickSound();
        Take(code);
    }

    void Take(string code)
    {
        TappedItemCode = code;
        World.Preferences.SetInt("ALDLanguageSelect", code == English ? 1 : 0);
        btnContinue?.SpeakIn(code);
    }
}
