namespace Pemko.Game.Localisation;

/// <summary>Larger letters for a text of the settings where the language is written from right to left.</summary>
public sealed class Setting_Page : FollowsLanguage
{
    public bool customFontSize { get; set; }

    protected override void Follow(Locale language)
    {
        if (customFontSize) (Object.Need<Label>().FontSize, Object.Need<Label>().MaxSize) = language.languageType == LanguageType.RTL ? (40, 40) : (24, 30);
    }
}
