using Pemko.Game.Shell;

namespace Pemko.Game.Localisation;

/// <summary>
/// The languages that the game offers, the current one and its texts. <c>LocaleManager.Texts.cs</c> looks texts up, <c>LocaleManager.Names.cs</c>
/// has what lists and fonts a language needs, <c>LocaleManager.Voices.cs</c> the names of its voice pack.
/// </summary>
public sealed partial class LocaleManager : Singleton<LocaleManager>
{
    /// <summary>Texts, voices and pictures are those of the new language already.</summary>
    public static Signal<Action<Locale>> OnLocaleChangedEvent { get; } = new();

    /// <summary>The language that the machine had when the game was first opened.</summary>
    public static string DeviceSystemLanguage => Stored.GetText("getDeviceSystemLanguage");

    /// <summary>Those on offer, in the order of the list.</summary>
    public IReadOnlyList<Locale> locales { get; private set; } = [];

    /// <summary>Known from the first moment on, before any table is read.</summary>
    public static string CurrentCode => Stored.GetText("currentLocaleCode", "EN");

    /// <summary>Much is spoken in English only.</summary>
    public static bool InEnglish => CurrentCode == "EN";

    /// <summary>For the language that the game speaks now.</summary>
    public static bool Has(LanguageTrait trait) => Instance.currentLocale.Has(trait);

    public Locale currentLocale { get; private set; } = new("English", "English", "EN", LanguageType.LTR, true, 1, []) { Traits = [LanguageTrait.TeachesLetters, LanguageTrait.FullStory] };

    static Preferences Stored => World.Current.Preferences;

    /// <summary>A family that never chose a language hears English; what their machine speaks is only remembered, so that it can be offered.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        var list = World.Resources.Json<LocaleData>("Locale")?.LocaleManagerData ?? [];
        locales = [.. list.Where(language => language.isAvailable).Select(language => language with { LanguageFont = World.Fonts.NameFor(language.languageLocale) })];
        Stored.SetText("getDeviceCodeforSpeech", getSystemLanguageCode());
        if (Stored.GetInt("IsFirstTimeLaunchGameLangauge") == 0) RememberDeviceLanguage();
        if (GetCurrentLocale() is not { } stored || !initLocale(stored)) ChangeLocale("EN");
    }

    /// <summary>Changes nothing when the language is unknown.</summary>
    public void ChangeLocale(string code)
    {
        if (GetLocaleFromCode(code) is { } language) initLocale(language);
    }

    public Locale? GetCurrentLocale() => GetLocaleFromCode(CurrentCode);

    public Locale? GetLocaleFromCode(string code) => locales.FirstOrDefault(language => language.languageLocale.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase));

    public Locale? GetLocaleFromName(string name) => locales.FirstOrDefault(language => language.languageName == name);

    /// <summary>A language whose texts can't be read is not taken: the one before stays.</summary>
    bool initLocale(Locale language)
    {
        if (StringTable.Load(language.languageLocale) is not { } table) return false;
        Stored.SetText("currentLocaleCode", language.languageLocale);
        (currentLocale, texts) = (language, table);
        (World.Fonts.RunsToLeft, World.Fonts.Language) = (language.languageType == LanguageType.RTL, language.languageLocale);
        OnLocaleChangedEvent.Tell(hear => hear(language));
        // The next start shows this before any table is read.
        Stored.SetText("DisplayLoadingScreen", GetTextFromID("txtloading"));
        Stored.SetText("DisplayLoadingScreenLocale", language.languageLocale.ToUpperInvariant());
        return true;
    }

    void RememberDeviceLanguage()
    {
        var device = getSystemLanguageCode();
        Stored.SetInt("IsFirstTimeLaunchGameLangauge", 1);
        Stored.SetText("getDeviceSystemLanguage", device);
        var showsHelp = device != "EN" && InEnglish;
        Stored.SetInt("ShowChangeLanguageButtonHelp", showsHelp ? 1 : 2);
    }
}
