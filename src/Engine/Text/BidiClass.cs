using System.Globalization;

namespace Pemko.Engine.Text;

/// <summary>What a character means for the order of a line that mixes directions (the names are those of Unicode's annex 9).</summary>
enum BidiClass : byte
{
    Left, Right, ArabicLetter, EuropeanNumber, ArabicNumber, Sign, Terminator, Separator, Mark, Neutral,
}

static class BidiClasses
{
    public static BidiClass Of(int codePoint) => codePoint switch
    {
        < 0x80 => OfAscii((char)codePoint),
        0x200e => BidiClass.Left,
        0x200f => BidiClass.Right,
        >= 0x600 and < 0x7c0 or >= 0x860 and < 0x900 or >= 0xfb50 and < 0xfe00 or >= 0xfe70 and < 0xff00 => OfArabic(codePoint),
        >= 0x590 and < 0x900 or >= 0xfb1d and < 0xfb50 or >= 0x10800 and < 0x11000 => IsMark(codePoint) ? BidiClass.Mark : BidiClass.Right,
        _ => OfOther(codePoint),
    };

    static BidiClass OfAscii(char character) => character switch
    {
        >= 'a' and <= 'z' or >= 'A' and <= 'Z' => BidiClass.Left,
        >= '0' and <= '9' => BidiClass.EuropeanNumber,
        '+' or '-' => BidiClass.Sign,
        '#' or '$' or '%' => BidiClass.Terminator,
        ',' or '.' or '/' or ':' => BidiClass.Separator,
        _ => BidiClass.Neutral,
    };

    static BidiClass OfArabic(int codePoint) => codePoint switch
    {
        >= 0x660 and <= 0x669 or 0x66b or 0x66c or < 0x606 or 0x6dd => BidiClass.ArabicNumber,
        >= 0x6f0 and <= 0x6f9 => BidiClass.EuropeanNumber, // Persian and Urdu digits
        0x66a => BidiClass.Terminator,
        0x60c => BidiClass.Separator,
        0x606 or 0x607 or 0x60e or 0x60f or 0x6de or 0x6e9 or 0xfd3e or 0xfd3f => BidiClass.Neutral,
        _ => IsMark(codePoint) ? BidiClass.Mark : BidiClass.ArabicLetter,
    };

    static BidiClass OfOther(int codePoint) => CharUnicodeInfo.GetUnicodeCategory(codePoint) switch
    {
        UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format => BidiClass.Mark,
        <= UnicodeCategory.OtherLetter or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.LetterNumber => BidiClass.Left,
        UnicodeCategory.DecimalDigitNumber => codePoint is >= 0xff10 and <= 0xff19 ? BidiClass.EuropeanNumber : BidiClass.Left,
        UnicodeCategory.CurrencySymbol => BidiClass.Terminator,
        _ => codePoint switch
        {
            0xa0 or 0x202f => BidiClass.Separator,
            0xb0 or 0xb1 or 0x2030 => BidiClass.Terminator,
            0x2212 => BidiClass.Sign,
            _ => BidiClass.Neutral,
        },
    };

    // Joiners count as marks: they belong to the letter before them.
    static bool IsMark(int codePoint) =>
        CharUnicodeInfo.GetUnicodeCategory(codePoint) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;
}
