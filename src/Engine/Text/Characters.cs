using System.Globalization;

namespace Pemko.Engine.Text;

/// <summary>Questions about single characters that more than one step of laying out asks.</summary>
static class Characters
{
    public const char LineFeed = '\n';

    /// <summary>Takes no ink and needs no glyph: joiners, direction marks, line ends.</summary>
    public static bool IsInvisible(int codePoint) =>
        codePoint is < ' ' or 0xad or >= 0x200b and <= 0x200f or >= 0x2028 and <= 0x202e or >= 0x2060 and <= 0x206f or >= 0xfe00 and <= 0xfe0f or 0xfeff;

    /// <summary>
    /// By the rules of a language, never of the computer's: Turkish has a capital İ for its i and an i without a dot for I. Greek words in capitals
    /// carry no accents, whoever writes them.
    /// </summary>
    public static string ToCapitals(string text, string language) =>
        string.Concat((language == "TR" ? text.Replace('i', 'İ').Replace('ı', 'I') : text).ToUpperInvariant().Select(WithoutGreekAccent));

    static char WithoutGreekAccent(char capital) => "ΆΈΉΊΌΎΏΐΰ".IndexOf(capital) is var place and >= 0 ? "ΑΕΗΙΟΥΩΪΫ"[place] : capital;

    /// <summary>A gap at which a line may end; it then takes no room.</summary>
    public static bool IsBlank(char character) =>
        character is '\u200b' or ' ' or '\t' or LineFeed or '\u3000' || character is >= '\u2000' and <= '\u200a' and not '\u2007';

    /// <summary>Must not stand at the beginning of a line.</summary>
    public static bool Closes(char character) =>
        char.GetUnicodeCategory(character) is UnicodeCategory.ClosePunctuation or UnicodeCategory.FinalQuotePunctuation
        || "!?:;,.%…·،؛؟۔।॥、。，．！？：；％・ー々ゝゞぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶๆฯ".Contains(character);

    /// <summary>Some write a space before these; still they stay with their sentence.</summary>
    public static bool ClosesAfterBlank(char character) => "!?:;%؟۔।".Contains(character);

    /// <summary>Must not stand at the end of a line.</summary>
    public static bool Opens(char character) =>
        char.GetUnicodeCategory(character) is UnicodeCategory.OpenPunctuation or UnicodeCategory.InitialQuotePunctuation || "¿¡$€£#".Contains(character);

    /// <summary>Chinese and Japanese: a line may end after any such character.</summary>
    public static bool IsIdeographic(char character) =>
        character is >= '\u2e80' and <= '\u9fff' or >= '\uf900' and <= '\ufaff' or >= '\uff00' and <= '\uffef' or >= '\ud840' and <= '\ud8ff';

    public static bool IsThai(char character) => character is >= '\u0e00' and <= '\u0e7f';
}
