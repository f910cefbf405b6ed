using Pemko.Game.Home.Languages;
using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>Lets a family wait for the language that it chose at the first start, or begin in English.</summary>
public sealed class SlowInternetConnectionErrorPopup : Component
{
    const float SecondsWithoutWait = 15;

    public SceneObject? btn_Wait { get; set; }
    public SceneObject? btn_Skip { get; set; }
    public SceneObject? btnClose { get; set; }

    /// <summary>Set before the popup first shows: it has waited once already, offers only English and closes by itself.</summary>
    public bool isHideWaitBtn { get; set; }

    static DownloadingLanguage? Waiting => DownloadingLanguage.Instance;

    public void OnWaitButtonClick(SceneObject button)
    {
        if (this.AnswerPress(button, onBackClick)) Waiting?.WaitLanguagePackDownloadScreen();
    }

    public void OnSkipButtonClick(SceneObject button) => this.AnswerPress(button, AutoCloseScreen, after: .4f);

    /// <summary>The waiting screen takes this one along.</summary>
    public void AutoCloseScreen()
    {
        if (Waiting is { } waiting) waiting.OnCloseResponce();
        else onBackClick();
    }

    protected override void OnStarted()
    {
        var code = AssetBundleManager.Instance.FirstLaunchDownloadingBundle;
        Object.SpeakIn(LocaleManager.Instance.GetLocaleFromCode(code) == null ? LocaleManager.CurrentCode : code);
        if (!isHideWaitBtn) return;
        if (btn_Wait != null) btn_Wait.Active = false;
        if (btn_Skip != null) btn_Skip.AnchoredPosition = btn_Skip.AnchoredPosition with { X = 0 };
        if (btnClose != null) btnClose.Active = true;
        CallAfter(SecondsWithoutWait, AutoCloseScreen);
    }

    void onBackClick() => StackManager.Instance.CloseScreenOf(Object);
}
