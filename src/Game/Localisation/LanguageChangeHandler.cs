namespace Pemko.Game.Localisation;

/// <summary>Leafs through the languages on whatever screen is open, for those who translate the game.</summary>
public sealed class LanguageChangeHandler : Component
{
    public Label? Name { get; set; }

    public void Next() => Leaf(1);

    public void Previous() => Leaf(-1);

    protected override void OnEnabled()
    {
        LocaleManager.OnLocaleChangedEvent += Show;
        Show(LocaleManager.Instance.currentLocale);
    }

    protected override void OnDisabled() => LocaleManager.OnLocaleChangedEvent -= Show;

    void Show(Locale language) => Name?.Text = language.languageName;

    static void Leaf(int by)
    {
        var languages = LocaleManager.Instance.locales.ToList();
        int next = languages.IndexOf(LocaleManager.Instance.currentLocale) + by;
        LocaleManager.Instance.ChangeLocale(languages[(next + languages.Count) % languages.Count].languageLocale);
    }
}
