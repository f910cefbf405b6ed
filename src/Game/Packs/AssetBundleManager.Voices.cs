using Pemko.Engine.Delivery;
using Pemko.Game.Catalogue;
using Pemko.Game.Home.Languages;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Packs;

public sealed partial class AssetBundleManager
{
    const int GameLanguagePriority = 100, ChosenLanguagePriority = 10;
    const float SecondsAfterFailure = 10, SecondsUntilPatch = 5;
    const string EnglishOnce = "isForceChangeToEnglishForMergeAsset";

    /// <summary>The voices of the current language.</summary>
    public ContentPack? currentLangBundle { get; private set; }

    SoundsDetails objSoundsDetails => field ??= new();

    /// <summary>A spoken clip in the current language, or none. With the letters go the English words that begin with them.</summary>
    public SoundClip? LoadAudioFromAssetBundle(string _audioClip)
    {
        if (currentLangBundle is not { } voices) return null;
        bool isOfLetter = CSVDataReader.ShowsLetters && ActivityView.Instance != null && _audioClip is [>= 'a' and <= 'z', ..];        // a picture: C and cat
        if (isOfLetter && World.Sounds.Find($"{engBundleName}/{_audioClip}") is { } english) return english;
        var code = LocaleManager.CurrentCode;
        return World.Sounds.Find($"{voices.Name}/{(code == "EN" ? _audioClip : objSoundsDetails.NameIn(code, _audioClip, voices.Name))}")
            ?? (CSVDataReader.ShowsLetters ? World.Sounds.Find($"{engBundleName}/{_audioClip}") : null);
    }

    /// <summary>At the start: the voices of the language that the game had when it was closed, then what else the device is to have.</summary>
    public void LoadSoundBundle()
    {
        TakeChosen();       // nobody waits any more for what an earlier run didn't get
        BeginInEnglishOnce();
        FollowLanguage(GameLanguagePriority);
        FetchRoom();
        CallAfter(SecondsUntilPatch, LoadPatchSoundBundle);
    }

    /// <summary>An older version of the game may have named a pack to fetch.</summary>
    public void LoadPatchSoundBundle()
    {
        if (CanFetch() && Stored.GetText("IsMergeLangBundlePatchCompleted", "0") == "0" && Stored.GetText("PatchBundleName") is not "NA" and var name) Fetch(name);
    }

    /// <summary>An older version of the game may have asked for it, when it knew that the voices would change.</summary>
    static void BeginInEnglishOnce()
    {
        if (LocaleManager.InEnglish || Stored.GetInt(EnglishOnce) != 1) return;
        Stored.SetInt(EnglishOnce, 0);
        LocaleManager.Instance.ChangeLocale("EN");
    }

    void OnLocaleChanged(Locale language) => FollowLanguage(ChosenLanguagePriority);

    /// <summary>Until its voices are there, a language is silent.</summary>
    void FollowLanguage(int priority)
    {
        var code = LocaleManager.Instance.currentLocale.languageLocale;
        var name = VoicesOf(code);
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

    static bool IsOfPresentLanguage(AssetInfo info) => info.Name == VoicesOf(LocaleManager.CurrentCode);

    void OnVoicesArrived(AssetInfo info)
    {
        if (info.Status != MyAssetBundleStatus.Downloaded)
        {
            if (IsOfPresentLanguage(info) && info.ErrorDesc == nameof(DeliveryError.NetworkError)) CallAfter(SecondsAfterFailure, FetchVoicesAgain);
            if (IsAwaited(info.Name) && DownloadingLanguage.Instance == null) TellLanguageFailed();         // sooner than the screen that waits could show
            return;
        }
        if (IsAwaited(info.Name)) LocaleManager.Instance.ChangeLocale(TakeChosen());
        else if (IsOfPresentLanguage(info)) FollowLanguage(0);
        else RememberReadyLanguage(info.Name);
    }
}
