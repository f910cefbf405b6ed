using Pemko.Game.Shell;

namespace Pemko.Game.Localisation;

public sealed partial class LocaleManager
{
    const char RightToLeftMark = '\u200f';
    const string Founder = "txt_messagefromrulo1";

    StringTable? texts, otherTexts;
    string otherCode = "";

    /// <summary>Empty for an unknown id; English never steps in.</summary>
    public string GetTextFromID(string id) =>
        id == Founder && World.Device.Country == "IN" && InEnglish ? World.Service<GameSettings>()["founderInIndia"] : texts?.TextOf(id) ?? "";

    /// <summary>Before a family changes to a language, the lists speak to them in it. The last such table is kept.</summary>
    public string GetTextFromIDByLocaleCode(string id, string code)
    {
        if (id == "") return "";
        if (otherCode != code) (otherCode, otherTexts) = (code, StringTable.Load(code));
        return otherTexts?.TextOf(id) ?? "";
    }

    /// <summary>In a language that runs to the left, a number behind a Latin name would be drawn into it without the mark.</summary>
    public string GetFormattedTextFromID(string id, TextFormation formation) =>
        (currentLocale.languageType == LanguageType.RTL ? formation with { Value = formation.Value + RightToLeftMark } : formation).Fill(GetTextFromID(id));

    public string GetIDFromText(string text) => texts?.IdOf(text) ?? "";
}
