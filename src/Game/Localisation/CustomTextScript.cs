namespace Pemko.Game.Localisation;

/// <summary>The same for labels in capitals, and for those with words of their own in English.</summary>
public sealed class CustomTextScript : LocaleText_uGUI
{
    public bool forceUpperCase { get; set; }
    public bool forceAlternateEnglishText { get; set; }
    public string AlternateEnglishText { get; set; } = "";

    protected override void Follow(Locale language)
    {
        base.Follow(language);
        if (forceAlternateEnglishText && language.languageLocale == "EN") thisText.Text = AlternateEnglishText;
        thisText.Capitals = forceUpperCase;
    }
}
