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

    /// <summary>The words once more, in the language of the machine.</summary>
    public Label InBrackets { get; set; } = null!;

    static LocaleManager Languages => LocaleManager.Instance;

    public void Choose(bool chosen)
    {
        int kind = Kinds.FindIndex(toggle => toggle.IsOn);
        if (!chosen || kind < 0 || kind == Stored) return;
        AudioManager.Instance.PlayButtonClickSound();
        World.Preferences.SetInt(GateQuestion.Kind, kind + 1);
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
        InBrackets.Text = Stored > 0 || language.Equals(machine, StringComparison.OrdinalIgnoreCase) ? "" : $"({GateQuestion.WordsOf(digits, machine)})";
        Languages.ChangeFontForText_1(InBrackets, machine);
    }

    static string ExampleOf(int kind, string language) => kind == 0 ? GateQuestion.WordsOf(digits, language) : formulas[kind - 1];
}
