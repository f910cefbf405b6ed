using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Languages;

/// <summary>The first question as older versions asked it: "Would you like to play in ...?"</summary>
public sealed class SelectpreferredLanguage : LanguageChoice
{
    public Label? detail_text { get; set; }
    public Label? buttonLeft_text { get; set; }

    public void onOtherLanguageClick(SceneObject button) => this.AnswerPress(button, () => Choose(LocaleManager.DeviceSystemLanguage));

    public void onEnglishLanguageClick(SceneObject button) => this.AnswerPress(button, () => Choose("EN"));

    protected override void OnStarted()
    {
        var name = Languages.getlangname(LocaleManager.DeviceSystemLanguage, false);
        if (buttonLeft_text != null) (buttonLeft_text.Font, buttonLeft_text.Text) = (Languages.GetFontFromLocale(LocaleManager.DeviceSystemLanguage), name);
        detail_text?.setFormattedTextWithID("txtSelectLanguageInfo", new("###", name));
    }
}
