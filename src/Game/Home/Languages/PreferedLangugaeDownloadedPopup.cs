using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Languages;

/// <summary>The family began in English; now the language that it chose at the first start is there. It is offered once.</summary>
public sealed class PreferedLangugaeDownloadedPopup : Component
{
    string downloadedLanguage = "EN";

    public Label? buttonLeft_text_main { get; set; }
    public Label? buttonRight_text { get; set; }

    public void onOtherLanguageClick(SceneObject button) => Take(button, downloadedLanguage);

    public void onEnglishLanguageClick(SceneObject button) => Take(button, "EN");

    protected override void OnStarted()
    {
        downloadedLanguage = AssetBundleManager.Instance.FirstLaunchDownloadingBundle;
        World.Preferences.SetText("showPopupinmainmenu_" + AssetBundleManager.VoicesOf(downloadedLanguage), "");
        Object.SpeakIn(downloadedLanguage);
        ShowName(buttonLeft_text_main, downloadedLanguage);
        ShowName(buttonRight_text, "EN");
    }

    static void ShowName(Label? label, string code)
    {
        if (label != null && LocaleManager.Instance.GetLocaleFromCode(code) is { } language) (label.Font, label.Text) = (language.LanguageFont, language.languageTitle);
    }

    void Take(SceneObject button, string code) => this.AnswerPress(button, () =>
    {
        PreferedLangugaeController.Instance.IsSelectLanguageFlowButtonClick = true;
        StackManager.Instance.OnBackButtonPressed(true);
        LocaleManager.Instance.ChangeLocale(code);
    });
}
