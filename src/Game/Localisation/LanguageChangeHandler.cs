using Pemko.Game.ModeHost;

namespace Pemko.Game.Localisation;

/// <summary>Leafs through the languages on whatever screen is open, for those who translate the game; during play it also sets the order of activities and letters.</summary>
public sealed class LanguageChangeHandler : FollowsLanguage
{
    public Label? Name { get; set; }

    /// <summary>Shown while activities and letters come in random order.</summary>
    public SceneObject ModesByChance { get; set; } = null!;
    public SceneObject LettersByChance { get; set; } = null!;

    public void Next() => Leaf(1);

    public void Previous() => Leaf(-1);

    public void SwitchModes() => ActivityView.Instance?.OnModeSequnceButtonClicked(ModesByChance);

    public void SwitchLetters() => ActivityView.Instance?.OnAlphabetButtonclick(LettersByChance);

    /// <summary>It is there from the loading screen on.</summary>
    protected override void OnCreated() => Object.KeepsAlive = true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ModesByChance.Active = World.Preferences.GetInt("ModeSequnce") == 0;
        LettersByChance.Active = World.Preferences.GetInt("alphabetrandom") == 1;
    }

    protected override void Follow(Locale language) => Name?.Text = language.languageName;

    static void Leaf(int by)
    {
        var languages = LocaleManager.Instance.locales.ToList();
        int next = languages.IndexOf(LocaleManager.Instance.currentLocale) + by;
        LocaleManager.Instance.ChangeLocale(languages[(next + languages.Count) % languages.Count].languageLocale);
    }
}
