using Pemko.Game.Localisation;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>Which kind of question guards the pages for parents. It holds for the whole machine, from the next time on.</summary>
public sealed class ModifyGrownUpScreen : Component
{
    static readonly string[] formulas = ["5 + 2 =", "3 - 1 =", "2 x 3 ="];
    static readonly int[] digits = [1, 2, 3, 4];

    /// <summary>Words, sum, difference, product.</summary>
    public List<Toggle> Kinds { get; set; } = [];

    public Label Example { get; set; } = null!;

    /// <summary>The same once more: words in the language of the machine, a sum in the digits of the game's language. Empty where nothing would be different.</summary>
    public Label InBrackets { get; set; } = null!;

    static LocaleManager Languages => LocaleManager.Instance;

    public void Choose()
    {
        AudioManager.Instance.PlayButtonClickSound();
        World.Preferences.SetInt(GateQuestion.Kind, Kinds.FindIndex(toggle => toggle.IsOn) + 1);
        Show();
    }

    protected override void OnEnabled()
    {
        var language = Languages.currentLocale.languageLocale;
        for (int kind = 0; kind < Kinds.Count; kind++) Kinds[kind].Object.Need("Example").Need<Label>().Text = ExampleOf(kind, language);
        Kinds[Stored].IsOn = true;
        Show();
    }

    int Stored => Math.Clamp(World.Preferences.GetInt(GateQuestion.Kind, 1) - 1, 0, formulas.Length);

    void Show()
    {
        var (language, machine) = (Languages.currentLocale.languageLocale, Languages.getSystemLanguageCode());
        Example.Text = ExampleOf(Stored, language);
        InBrackets.Text = ExampleOf(Stored, machine);
        if (Stored > 0) ArabicLanguageController.Instance.SetTablenamelocalization(InBrackets, ignoreislocalize: true);
        InBrackets.Text = InBrackets.Text == Example.Text ? "" : $"({InBrackets.Text})";
        Languages.ChangeFontForText_1(InBrackets, Stored > 0 ? language : machine);
    }

    static string ExampleOf(int kind, string language) => kind == 0 ? GateQuestion.WordsOf(digits, language) : formulas[kind - 1];
}
