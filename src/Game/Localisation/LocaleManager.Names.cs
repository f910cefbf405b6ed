namespace Pemko.Game.Localisation;

public sealed partial class LocaleManager
{
    /// <summary>Where the machine's code is not the game's. A machine set to Hebrew begins in English like its neighbours.</summary>
    static readonly Dictionary<string, string> codesOfMachines = new(StringComparer.OrdinalIgnoreCase)
    {
        ["id"] = "IN", ["nb"] = "NO", ["nn"] = "NO", ["tl"] = "FIL", ["he"] = "EN", ["iw"] = "EN",
    };

    static readonly string[] firstLanguages =
        ["EL", "EN", "KO", "PL", "ES", "TR", "AF", "ZHSI", "MS", "DE", "PT", "NL", "VI", "IN", "CS", "RU", "SV", "FR", "FI", "ZHTR"];

    /// <summary>Came after the twenty languages of the first versions.</summary>
    public static bool CheckforNewLanguage(string code) => !firstLanguages.Contains(code, StringComparer.OrdinalIgnoreCase);

    /// <summary>The machine's language if the game speaks it, else "EN".</summary>
    public string getSystemLanguageCode() => GetLocaleFromCode(CodeOf(World.Device))?.languageLocale ?? "EN";

    /// <summary>What the game calls the machine's language, whether it speaks it or not. Some machines add the script: "zh-Hant", "sr-Latn".</summary>
    internal static string CodeOf(IDevice device)
    {
        var parts = device.Language.Split('-');
        var (code, script) = (codesOfMachines.GetValueOrDefault(parts[0], parts[0]), parts[^1].ToUpperInvariant());
        if (code == "zh") code = script == "HANT" || script != "HANS" && device.Country is "TW" or "HK" or "MO" ? "ZHtr" : "ZHsi";
        return code.ToUpperInvariant();
    }

    /// <summary>What a list calls a language: "(German)" below "Deutsch".</summary>
    public string getlangname(string code, bool isname) => GetLocaleFromCode(code) switch
    {
        null => "",
        var language when isname => language.languageName.Contains('(') ? language.languageName : $"({language.languageName})",
        var language => language.languageTitle,
    };

    /// <summary>Empty for a language written with the game's main font.</summary>
    public string GetFontFromLocale(string code) => locales.FirstOrDefault(language => language.languageLocale == code)?.LanguageFont ?? "";

    /// <summary>A text in the current language takes its font, or another one if given.</summary>
    public void ChangeFontForText(Label text, string fontToSet = "")
    {
        if (currentLocale.LanguageFont != "") text.Font = fontToSet != "" ? fontToSet : currentLocale.LanguageFont;
    }

    /// <summary>For the name of a language in its own script.</summary>
    public void ChangeFontForText_1(Label text, string code)
    {
        var font = GetFontFromLocale(code == "" ? currentLocale.languageLocale : code) is { Length: > 0 } own ? own : currentLocale.LanguageFont;
        if (font != "") text.Font = font;
    }
}
