using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Welcome;

/// <summary>Shows a family around: one button after the other is lit, with a word on what it is for. English families begin with our story.</summary>
public sealed class ChangeLanguageHelp : Component
{
    public List<SceneObject> Pages { get; set; } = [];

    public int currentPageCount { get; private set; }

    public void onNextButtonClick(SceneObject button) => this.AnswerPress(button, Next);

    public void onCloseClick(SceneObject button) => this.AnswerPress(button, Close);

    /// <summary>Its own screen, whatever it has opened meanwhile.</summary>
    public void Close() => StackManager.Instance.Remove(Object);

    protected override void OnStarted()
    {
        if (Pages.Count > 1 && LocaleManager.Instance.currentLocale.languageLocale != "EN") currentPageCount = 1;
        Show();
    }

    protected override void OnDisabled()
    {
        if (World.IsEnding) return;
        PreferedLangugaeController.Instance.isAppLaunchHelpShow = true;
        MainScreen.Instance?.EnableChracterIntroFlow();
    }

    void Next()
    {
        if (++currentPageCount < Pages.Count) Show();
        else Close();
    }

    void Show()
    {
        for (int i = 0; i < Pages.Count; i++) Pages[i].Active = i == currentPageCount;
    }
}
