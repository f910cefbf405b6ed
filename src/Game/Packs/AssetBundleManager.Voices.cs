using Pemko.Engine.Delivery;
using Pemko.Game.Catalogue;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

public sealed partial class AssetBundleManager
{
    const int GameLanguagePriority = 100, ChosenLanguagePriority = 10;
    const float SecondsAfterFailure = 10;

    /// <summary>The language that the family chose last, whether its voices came or not.</summary>
    const string Chosen = "SelectedLanguageForDownload";

    /// <summary>The voices of the current language.</summary>
    public ContentPack? currentLangBundle { get; private set; }

    /// <summary>The family no longer waits for the voices of the language that it chose: they don't switch the game when they arrive.</summary>
    public bool isDownloadingCanceledForcefully { get; set; }
    public bool isLanguageDownloadSkiped { get; set; }

    /// <summary>The language of the device is on its way behind the first game.</summary>
    public bool isFirstLaunchDetection { get; set; }

    /// <summary>The screen that waits for a language's voices.</summary>
    public SceneObject? loading { get; set; }

    SoundsDetails objSoundsDetails => field ??= new();

    /// <summary>The language that was chosen when the game was first opened, or "N/A".</summary>
    public string FirstLaunchDownloadingBundle => (Stored.GetText("FirstLaunchDownloadingBundle") is { Length: > 0 } chosen ? chosen : "n/a").ToUpperInvariant() switch
    {
        "ZHSI" => "ZHsi",
        "ZHTR" => "ZHtr",
        var code => code,
    };

    /// <summary>A spoken clip in the current language, or none. With the letters go the English words that begin with them.</summary>
    public SoundClip? LoadAudioFromAssetBundle(string _audioClip)
    {
        if (currentLangBundle is not { } voices) return null;
        var code = ConstantData.GetCurrentLocaleCode;
        return World.Sounds.Find($"{voices.Name}/{(code == "EN" ? _audioClip : objSoundsDetails.NameIn(code, _audioClip, voices.Name))}")
            ?? (CSVDataReader.TeachesLetters ? World.Sounds.Find($"{engBundleName}/{_audioClip}") : null);
    }

    public void LoadEnglishBundle()
    {
        Stored.SetText(Chosen, "EN");
        LocaleManager.Instance.ChangeLocale("EN");
    }

    /// <summary>At the start: the voices of the language that the game had when it was closed, then what else the device is to have.</summary>
    public void LoadSoundBundle()
    {
        FollowLanguage(GameLanguagePriority);
        FetchRoom();
    }

    void OnLocaleChanged(Locale language) => FollowLanguage(ChosenLanguagePriority);

    /// <summary>Until its voices are there, a language is silent.</summary>
    void FollowLanguage(int priority)
    {
        var code = LocaleManager.Instance.currentLocale.languageLocale;
        var name = LocaleManager.Instance.GetAssetBundleNameFromCountryCode(code);
        if (GetAssetBundle(name) is not { } voices)
        {
            Fetch(name, priority);
            return;
        }
        currentLangBundle = voices;
        Stored.SetText("OtherLanguageName", name);
        Stored.SetText("GameLanguageAfterDownload", code);
    }

    /// <summary>There was no network: a child isn't left in silence when there is one again.</summary>
    void FetchVoicesAgain() => FollowLanguage(ChosenLanguagePriority);

    static bool IsOfPresentLanguage(AssetInfo info) => info.Name == LocaleManager.Instance.GetAssetBundleNameFromCountryCode(ConstantData.GetCurrentLocaleCode);

    void OnVoicesArrived(AssetInfo info)
    {
        if (info.Status != MyAssetBundleStatus.Downloaded)
        {
            if (IsOfPresentLanguage(info) && info.ErrorDesc == nameof(DeliveryError.NetworkError)) CallAfter(SecondsAfterFailure, FetchVoicesAgain);
            return;
        }
        if (info.isBackgroundDownload && isFirstLaunchDetection && info.Name == "sound_" + FirstLaunchDownloadingBundle.ToLowerInvariant())
        {
            Stored.SetText("showPopupinmainmenu_" + info.Name, info.Name);
            isLanguageDownloadSkiped = false;
            return;
        }
        CloseLanguageChoice();
        var chosen = Stored.GetText(Chosen);
        var isAwaited = chosen != "" && !info.isGameLanguage && !isDownloadingCanceledForcefully && !isLanguageDownloadSkiped;
        if (isAwaited && info.Name == LocaleManager.Instance.GetAssetBundleNameFromCountryCode(chosen)) LocaleManager.Instance.ChangeLocale(chosen);
        else if (IsOfPresentLanguage(info)) FollowLanguage(0);
    }

    void CloseLanguageChoice()
    {
        if (StackManager.Instance.GetPeekScreenName() != "SelectLanguagePopup") return;
        if (isDownloadingCanceledForcefully && ConstantData.GetCurrentLocaleCode != "EN") return;
        if (loading is { } waiting && waiting.Exists()) waiting.Active = false;
        StackManager.Instance.OnBackButtonPressed(true);
    }
}
