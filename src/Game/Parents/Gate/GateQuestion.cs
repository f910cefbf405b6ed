using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Gate;

/// <summary>What the gate asks: numbers written as words, or something to reckon. Every opening draws a new one.</summary>
/// <param name="Answer">In the digits of every keyboard.</param>
/// <param name="Formula">Empty when words are asked.</param>
public sealed record GateQuestion(string Answer, string Formula = "")
{
    /// <summary>Chosen by parents: 1 words, 2 sums, 3 differences, 4 products.</summary>
    public const string Kind = "GrownUpNumtype";

    const int Words = 1, Sum = 2, Difference = 3;

    static readonly string[] stems = ["Zero", "One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine"];

    public bool IsWords => Formula == "";

    /// <summary>On the way to the toys it never asks for words.</summary>
    public static GateQuestion Draw(World world, NEXTOPEN_PARENTSHARESCREEN target)
    {
        int kind = world.Preferences.GetInt(Kind, Words);
        if (kind == Words && target == NEXTOPEN_PARENTSHARESCREEN.WoodenToyStore) kind = Sum;
        var random = world.Random;
        GateQuestion question;
        do question = kind == Words ? new(string.Concat(Enumerable.Range(0, 4).Select(_ => random.Next(10)))) : Reckon(kind, random);
        while (question.Answer.Distinct().Count() == 1);            // one digit alone, or one key pressed again and again, is soon found by chance
        return question;
    }

    /// <summary>The digits as words of a language, in the order in which they are read: a language that runs to the left is turned where it is drawn.</summary>
    public string InWords(string language) => WordsOf(Answer.Select(digit => digit - '0'), language);

    public static string WordsOf(IEnumerable<int> digits, string language) =>
        string.Join(language is "AR" or "FA" or "UR" ? "، " : ", ", digits.Select(digit => WordOf(stems[digit], language)));

    static string WordOf(string stem, string language) => language.Equals(LocaleManager.Instance.currentLocale.languageLocale, StringComparison.OrdinalIgnoreCase)
        ? LocalizationExtention.GetTextFromID("txt_digit_" + stem)
        : LocaleManager.Instance.GetTextFromIDByLocaleCode("txt_digit_" + stem, language);

    static GateQuestion Reckon(int kind, Random random)
    {
        var (a, b) = (random.Next(15, 20), random.Next(1, 5));
        if (kind == Sum) return Reckon(a + b, $"{a} + {b} =");
        if (kind == Difference) return Reckon(a - b, $"{a} - {b} =");
        var factors = random.Mix(Enumerable.Range(2, 4));
        return Reckon(factors[0] * factors[1], $"{factors[0]} x {factors[1]} =");
    }

    static GateQuestion Reckon(int answer, string formula) => new(answer.ToString(), formula);
}
