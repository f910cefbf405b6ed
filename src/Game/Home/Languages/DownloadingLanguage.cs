using Pemko.Game.Localisation;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Languages;

/// <summary>
/// Covers everything while the voices of a chosen language are on their way, and speaks that language already. After ten seconds it can be left; the game
/// then goes on in the language it had.
/// </summary>
public sealed class DownloadingLanguage : LiveInstance<DownloadingLanguage>, IAnswersBack
{
    const string Slow = "SlowInternetConnectionErrorPopup";
    const float SecondsUntilLeft = 10, SecondsOfPatience = 10, NarrowestBar = 36;

    float fullWidth;

    public Label? downloadingProgress { get; set; }
    public OfferedText? downloadingContent { get; set; }
    public SceneObject? closeButton { get; set; }

    /// <summary>As wide as the whole way in the template.</summary>
    public SceneObject? Bar { get; set; }

    public string SelectedLanguage => World.Preferences.GetText("LocaleCodeDownloading", "EN");

    static StackManager Stack => StackManager.Instance;

    static AssetBundleManager Packs => AssetBundleManager.Instance;

    public bool OnBackButton()
    {
        if (closeButton is { Active: true }) OnCloseResponce();
        return false;
    }

    public void OnCloseButtonPressed(SceneObject button) => this.AnswerPress(button, OnCloseResponce);

    /// <summary>The family doesn't wait any longer. At the first start the choice is over thereby; later one may choose again.</summary>
    public void OnCloseResponce()
    {
        Packs.StopWaitingForLanguage();
        Hide();
        if (PreferedLangugaeController.Instance.IsChoosingFirstLanguage) LanguageChoice.CloseInFront();
    }

    /// <summary>The family would rather wait. It is asked once more, this time with one answer only.</summary>
    public void WaitLanguagePackDownloadScreen() => CallAfter(SecondsOfPatience, ShowContinueInEnglish);

    public void ShowContinueInEnglish()
    {
        if (Stack.SpawnUIScreen(Slow)?.Get<SlowInternetConnectionErrorPopup>() is { } popup) popup.isHideWaitBtn = true;
    }

    public void EnableCloseButton()
    {
        if (!AssetBundleManager.CanFetch())
        {
            Hide(Packs.TellLanguageFailed);
            return;
        }
        if (closeButton.Exists()) closeButton.Active = true;
        if (Packs.IsChosenAtFirstLaunch) Stack.SpawnUIScreen(Slow);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        fullWidth = Bar?.SizeDelta.X ?? 0;
    }

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(OnDownloadedAssetBundle);
        AssetBundleDownloader.AssetDownloadProgress.Hear(AssetDownloadProgress);
        Show(0);
        Say("txtReadyBundle");
        Object.SpeakIn(SelectedLanguage);
        CallAfter(SecondsUntilLeft, EnableCloseButton);
    }

    bool IsAwaited(AssetInfo info) => info.Name == AssetBundleManager.VoicesOf(SelectedLanguage);

    void AssetDownloadProgress(AssetInfo info)
    {
        if (!IsAwaited(info)) return;
        if (info.Progress > 0) Say("txtDownloadingBundle");
        Show(info.Progress);
    }

    void Say(string text)
    {
        if (downloadingContent == null || downloadingContent.txtID == text) return;
        downloadingContent.txtID = text;
        downloadingContent.Object.SpeakIn(SelectedLanguage);
    }

    void Show(float percent)
    {
        if (downloadingProgress != null) downloadingProgress.Text = $"{percent:0}%";
        if (Bar is { } bar) bar.SizeDelta = bar.SizeDelta with { X = Math.Max(NarrowestBar, fullWidth * percent / 100) };
    }

    /// <summary>When they have come, the game speaks the language already.</summary>
    void OnDownloadedAssetBundle(AssetInfo info)
    {
        if (!IsAwaited(info)) return;
        Hide(info.Status == MyAssetBundleStatus.Downloaded ? null : Packs.TellLanguageFailed);
    }

    /// <param name="next">What takes its place, so that nothing below believes for a moment to be in front.</param>
    void Hide(Action? next = null)
    {
        if (Stack.GetPeekScreenName() == Slow) Stack.OnBackButtonPressed(true);
        Stack.Remove(Object);
        next?.Invoke();
        Stack.EventFireForScreenChange(false);
        PreferedLangugaeController.Instance.SetPrefsForSelectLanguageFlow();
    }
}
