namespace Pemko.Game.Localisation;

/// <summary>English is set a little wider than languages that need more words.</summary>
public sealed class LineSpacing : FollowsLanguage
{
    protected override void Follow(Locale language) => Object.Need<Label>().LineSpacing = language.languageLocale == "EN" ? 1.3f : 1;
}
