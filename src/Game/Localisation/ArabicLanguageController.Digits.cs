using System.Globalization;
using Pemko.Game.Shell;

namespace Pemko.Game.Localisation;

public sealed partial class ArabicLanguageController
{
    /// <summary>Grown-ups of this language know digits of their own; whether the game writes them, its texts "txt_0" to "txt_9" say.</summary>
    public bool IsNumberLocalized => LocaleManager.Has(LanguageTrait.OwnDigits);

    /// <summary>The number in the language's digits, which the label then remembers in both forms.</summary>
    /// <param name="increase">In languages written from right to left the label's letters grow by this.</param>
    /// <param name="IsGameplay">A number that children play with: it stays as it is unless play speaks the language's digits, too.</param>
    /// <param name="isConvert">Converts whatever the switch of play says; languages written from right to left do so for all grown-ups' numbers.</param>
    public string NumberConvertToArabic(string number, Label? text, int increase, bool IsGameplay, bool isConvert)
    {
        if (text != null && IsArabicLanguage) (text.FontSize, text.MaxSize) = (text.FontSize + increase, text.MaxSize > 0 ? text.MaxSize + increase : 0);
        var converts = GameUIController.Instance.isGameplayLocalize || (IsArabicLanguage ? !IsGameplay : isConvert);
        var converted = converts ? WithOwnDigits(number) : number;
        if (text == null) return converted;
        var memory = text.Object.GetOrAdd<numberTextEngllishValue>();
        (memory.EnglishValue, memory.OtherLangValue) = (number, converted);
        return converted;
    }

    /// <summary>The digits that everybody's computer knows, for what a grown-up has typed.</summary>
    public static string ConvertArabicNumberToEnglishNumber(string text) =>
        string.Concat(text.Select(c => char.IsDigit(c) ? (char)('0' + CharUnicodeInfo.GetDecimalDigitValue(c)) : c));

    /// <summary>Writes a label's digits in those of the language: always, or only when play speaks them.</summary>
    public void SetTablenamelocalization(Label text, bool ignoreislocalize)
    {
        if (ignoreislocalize || GameUIController.Instance.isGameplayLocalize) text.Text = WithOwnDigits(text.Text);
    }

    static string WithOwnDigits(string number) =>
        string.Concat(number.Select(c => char.IsAsciiDigit(c) && LocalizationExtention.GetTextFromID($"txt_{c}") is { Length: > 0 } own ? own : c.ToString()));
}
