using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

public sealed partial class AssetBundleManager
{
    /// <summary>Voices that lie beside the program are there sooner than a screen that waits for them.</summary>
    const float SecondsBeforeWaiting = .3f;

    /// <summary>The language that a family chose and whose voices still have to come.</summary>
    const string Chosen = "SelectedLanguageForDownload";

    /// <summary>The family began in English and wants to know when its own language is there.</summary>
    public bool isLanguageDownloadSkiped { get; set; }

    /// <summary>The language that was chosen from the list when the game was first opened, or "N/A".</summary>
    public string FirstLaunchDownloadingBundle
    {
        get => (Stored.GetText("FirstLaunchDownloadingBundle") is { Length: > 0 } chosen ? chosen : "n/a").ToUpperInvariant() switch
        {
            "ZHSI" => "ZHsi",
            "ZHTR" => "ZHtr",
            var code => code,
        };
        set => Stored.SetText("FirstLaunchDownloadingBundle", value);
    }

    public bool IsChosenAtFirstLaunch => Stored.GetText("FirstLaunchDownloadingBundle") != "";

    /// <summary>The game changes over as soon as the language's voices are there. Until then it speaks as before.</summary>
    public void ChooseLanguage(string code)
    {
        isLanguageDownloadSkiped = false;
        Stored.SetText(Chosen, code);
        Stored.SetText("LocaleCodeDownloading", code);
        StartRoutine(ShowWaiting(code));
        PrepareLanguage(code);
    }

    /// <summary>Has the voices come, in case the family chooses that language.</summary>
    public void PrepareLanguage(string code) => Fetch(VoicesOf(code), ChosenLanguagePriority);

    /// <summary>The voices may still come, but they change nothing any more.</summary>
    public void StopWaitingForLanguage()
    {
        isLanguageDownloadSkiped = IsChosenAtFirstLaunch;
        TakeChosen();
    }

    public void TellLanguageFailed()
    {
        StopWaitingForLanguage();
        StackManager.Instance.CommonPopUp();
    }

    public void LoadEnglishBundle()
    {
        TakeChosen();
        LocaleManager.Instance.ChangeLocale("EN");
    }

    internal static string VoicesOf(string code) => LocaleManager.Instance.GetAssetBundleNameFromCountryCode(code);

    static bool IsAwaited(string pack) => Stored.GetText(Chosen) is { Length: > 0 } code && VoicesOf(code) == pack;

    static string TakeChosen()
    {
        var code = Stored.GetText(Chosen);
        Stored.SetText(Chosen, "");
        return code;
    }

    IEnumerator<Wait> ShowWaiting(string code)
    {
        InputController.Instance.DisableInputForDelay(SecondsBeforeWaiting);
        yield return Wait.Seconds(SecondsBeforeWaiting);
        if (Stored.GetText(Chosen) == code) StackManager.Instance.SpawnUIScreen("DownloadingLanguage");
    }

    /// <summary>The home screen tells the family when it is next in front.</summary>
    void RememberReadyLanguage(string pack)
    {
        if (!isLanguageDownloadSkiped || pack != VoicesOf(FirstLaunchDownloadingBundle)) return;
        isLanguageDownloadSkiped = false;
        Stored.SetText("showPopupinmainmenu_" + pack, pack);
    }
}
