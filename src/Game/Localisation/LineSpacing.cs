namespace Pemko.Game.Localisation;

/// <summary>English is set a little wider than languages that need more words.</summary>
public sealed class LineSpacing : Component
{
    protected override void OnEnabled() => Object.Need<Label>().LineSpacing = LocaleManager.Instance.currentLocale.languageLocale == "EN" ? 1.3f : 1;
}
