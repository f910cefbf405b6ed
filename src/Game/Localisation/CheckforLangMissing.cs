namespace Pemko.Game.Localisation;

/// <summary>Compares a list of codes with the languages that the game offers, and writes both ways of difference into the log.</summary>
public sealed class CheckforLangMissing : Component
{
    public List<string> languagecode { get; set; } = [];

    public void checkformissinglang()
    {
        string[] offered = [.. LocaleManager.Instance.locales.Select(language => Plain(language.languageLocale))], asked = [.. languagecode.Select(Plain)];
        var missing = string.Concat(asked.Except(offered).Select(code => "," + code));
        World.Log.Error($"total lang to add:={asked.Length}");
        World.Log.Error($"missinglang::{missing}=={offered.Length}");
        World.Log.Error($"extra::{missing}{string.Concat(offered.Except(asked).Select(code => "," + code))}=={offered.Length}");
    }

    static string Plain(string code) => code.Trim().ToUpperInvariant();
}
