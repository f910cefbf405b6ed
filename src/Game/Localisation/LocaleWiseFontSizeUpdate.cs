using Pemko.Game.Outreach.About;

namespace Pemko.Game.Localisation;

/// <summary>Texts for parents in scripts that can't be read when they are small keep a size of their own; all others shrink until they fit.</summary>
public sealed class LocaleWiseFontSizeUpdate : FollowsLanguage
{
    const int SmallestByDefault = 2, SizeOfSigns = 23, SizeAboutUs = 30;

    /// <summary>In the languages with a size of their own the text never becomes smaller than <see cref="newFontSize"/>.</summary>
    public bool isUpdateFont { get; set; }
    public int newFontSize { get; set; }

    /// <summary>A text of the parents' area: it shrinks in all languages, to this size at most.</summary>
    public bool updateParentsText { get; set; }
    public int UpdateMinFontSize { get; set; } = SmallestByDefault;

    bool IsMessage => Object.Name == "Onboarding_MainText" || Object.Name.EndsWith("_Message", StringComparison.Ordinal);

    protected override void Follow(Locale language)
    {
        if (Get<Label>() is not { } text) return;
        var (size, smallest) = SizeFor(language.languageLocale.ToUpperInvariant(), text.MaxSize);
        if (updateParentsText) (size, smallest) = (text.MaxSize, UpdateMinFontSize);
        (text.FontSize, text.MinSize) = (size, smallest);
    }

    (float Size, float Smallest) SizeFor(string code, float most) => code switch
    {
        "ZHSI" or "ZHTR" or "JA" when IsMessage => (SizeOfSigns, SizeOfSigns),
        "ZHSI" or "ZHTR" or "JA" or "TH" or "TR" or "FIL" when isUpdateFont => (AboutusNew.Instance is { adjustTextSize: true } ? SizeAboutUs : most - 1, newFontSize),
        _ => (most, SmallestByDefault),
    };
}
