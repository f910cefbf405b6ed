using System.Globalization;
using System.Text;
using Pemko.Game.Localisation;

namespace Pemko.Game.Family;

/// <summary>What a child can be called: anything that families write as a name, in every script, and nothing with which a name could mislead.</summary>
public static class ChildName
{
    /// <summary>Every list can show this many letters.</summary>
    public const int Longest = 30;

    /// <summary>Hebrew and printed texts have apostrophes of their own. Catalan and Chinese ones have a dot in the middle. Persian and Indian names need the invisible joiners.</summary>
    const string Inside = "-‐‑'’׳·・\u200c\u200d";

    /// <summary>What families read. The first child is called the same in all files until somebody gives it a name.</summary>
    public static string Shown(string name) => name == MultiUserController.DefaultChildName ? LocalizationExtention.GetTextFromID("txtFirstChild") : name;

    /// <summary>What may be typed.</summary>
    public static bool Accepts(Rune sign) => Rune.GetUnicodeCategory(sign) switch
    {
        UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpaceSeparator => true,
        _ => Rune.IsLetterOrDigit(sign) || sign.IsBmp && Inside.Contains((char)sign.Value),
    };

    /// <summary>The name that was meant, or "" as long as there is none.</summary>
    public static string Clean(string typed) =>
        typed.EnumerateRunes().Any(Rune.IsLetterOrDigit) ? string.Join(' ', Accents.Join(typed).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)) : "";
}
