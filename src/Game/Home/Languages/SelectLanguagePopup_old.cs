using Pemko.Game.Localisation;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Lists;

namespace Pemko.Game.Home.Languages;

/// <summary>A panel of older versions that only shows which languages there are, and which one is spoken.</summary>
public sealed class SelectLanguagePopup_old : Component
{
    public SceneObject FlagPanel { get; set; } = null!;

    public void onCloseBtn(SceneObject button) => this.AnswerPress(button, () => StackManager.Instance.OnBackButtonPressed(true), after: .2f);

    protected override void OnEnabled()
    {
        World.Preferences.SetInt("ShowChangeLanguageButtonHelp", 2);
        LocaleManager.OnLocaleChangedEvent.Hear(setFlagSelection);
        StartRoutine(Fill());
    }

    IEnumerator<Wait> Fill()
    {
        foreach (var language in LocaleManager.Instance.locales)
        {
            var flag = World.Templates.Create("Prefabs/Languages/Flag", FlagPanel);
            flag.Name = language.languageLocale;
            var name = flag.Need("Text").Need<Label>();
            (name.Font, name.Text) = (language.LanguageFont, language.languageTitle);
        }
        var current = LocaleManager.Instance.currentLocale;
        setFlagSelection(current);
        yield return Wait.Seconds(.4);
        FlagPanel.Find(current.languageLocale)?.Get<SelectScrollObject>()?.OnScrollToCurrentItem();
    }

    void setFlagSelection(Locale language)
    {
        foreach (var flag in FlagPanel.Children) flag.Need("Toggle/img_Checkmark").Active = flag.Name == language.languageLocale;
    }
}
