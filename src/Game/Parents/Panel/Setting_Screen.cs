using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>The tab "Settings": switches for the child who plays now and for the whole family, and the ways to all other pages.</summary>
public sealed class Setting_Screen : SwitchList
{
    const string NumberLimit = "numberCountLimit";
    const int MostNames = 5;

    static readonly Dictionary<string, FamilySwitch> lines = new()
    {
        ["toggle_Music"] = FamilySwitch.Music,
        ["toggle_Sound"] = FamilySwitch.Sound,
        ["toggle_CharacterIntro"] = FamilySwitch.Greeting,
        ["toggle_hinthelp"] = FamilySwitch.Hints,
        ["toggle_shownextbutton"] = FamilySwitch.Skipping,
        ["toggle_showcountnumber"] = FamilySwitch.Counting,
        ["toggle_generateReportcard"] = FamilySwitch.ReportCard,
    };

    /// <summary>Says who plays now, and who else belongs to the family.</summary>
    public Label? Children { get; set; }

    /// <summary>The name of the language, and the word for "Language" in the machine's own.</summary>
    public Label? CurrentLanguage { get; set; }
    public Label? LanguageTitle { get; set; }

    /// <summary>"1 - 15" and "1 - 30".</summary>
    public Toggle? countBtn_1 { get; set; }
    public Toggle? countBtn_2 { get; set; }

    protected override IReadOnlyDictionary<string, FamilySwitch> Lines => lines;

    static LocaleManager Languages => LocaleManager.Instance;

    /// <summary>How far rows of numbers go.</summary>
    public void CountTo15() => CountTo(15);

    public void CountTo30() => CountTo(30);

    void CountTo(int most)
    {
        AudioManager.Instance.PlayButtonClickSound();
        World.Preferences.SetInt(NumberLimit, most);
        CSVDataReader.Instance.numberCountLimit = most;
        CSVDataReader.Instance.UpdateNumberValue();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MultiUserController.onCurrentChildChange.Hear(ShowNames);
        LocaleManager.OnLocaleChangedEvent.Hear(ShowLanguage);
        (countBtn_1!.IsOn, countBtn_2!.IsOn) = (CSVDataReader.Instance.numberCountLimit == 15, CSVDataReader.Instance.numberCountLimit != 15);
        ShowNames();
        ShowLanguage(Languages.currentLocale);
    }

    /// <summary>Until somebody has given a name, it says that this is the place for it.</summary>
    void ShowNames()
    {
        if (Children == null) return;
        bool isNamed = MultiUserController.Instance.IsNamed;
        var (names, playing) = (MultiUserController.Instance.LoadCreatedUserDataFromAddUser(), MultiUserController.Instance.CurrentActiveChildName);
        var shown = names.Except([playing]).Select(ChildName.Shown).Prepend($"{ChildName.Shown(playing)} ({LocalizationExtention.GetTextFromID("txtPlaysNow")})");
        var some = string.Join(", ", shown.Take(MostNames)) + (names.Count > MostNames ? " ..." : "");
        Children.Text = isNamed ? some : LocalizationExtention.GetTextFromID("txtAddChildHere");
    }

    void ShowLanguage(Locale language)
    {
        ShowNames();
        var machine = Languages.getSystemLanguageCode();
        var title = LocalizationExtention.GetTextFromID("txt_Select_Languages");
        if (LanguageTitle != null)
            LanguageTitle.Text = machine == language.languageLocale ? title : $"{title} ({Languages.GetTextFromIDByLocaleCode("txt_Select_Languages", machine)})";
        if (CurrentLanguage != null)
            CurrentLanguage.Text = language.languageLocale == "EN" ? "English" : $"{language.languageTitle} {Languages.getlangname(language.languageLocale, isname: true)}";
    }
}
