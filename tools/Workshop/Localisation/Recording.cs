using System.Text.RegularExpressions;

namespace Pemko.Workshop.Localisation;

/// <summary>A spoken clip and where the game looks for it.</summary>
/// <param name="Language">Small letters: "de".</param>
/// <param name="From">As in script.csv: "voice pack", "pack X", "field of X", "built-in folder".</param>
sealed partial record Recording(string Language, string From, string Clip)
{
    /// <summary>Below the folder "content".</summary>
    public string File => From.Split(' ', 2) switch
    {
        ["voice", _] => InPack("sound_" + Language, NameInPack),
        ["pack", var pack] => InPack(pack, Clip),
        ["film", _] => InPack(From["film of pack ".Length..], Clip),
        ["field", _] => $"Resources/Sounds/voice/{Plain(From["field of ".Length..], "/")}/{Plain(Clip, "-")}.opus",
        _ => $"Resources/Sounds/{Clip}.opus",
    };

    /// <summary>Every language but English puts its code behind each name; two English names have theirs, too.</summary>
    string NameInPack => Language == "en" ? Clip : $"{EnglishCode().Replace(Clip, "")}_{Language}";

    static string InPack(string pack, string clip) => $"Packs/{pack}/Sounds/{pack}/{clip}.opus";

    /// <summary>Fields are written "happySounds[0]", and "OnboardingCharacters, Pemko's" when two characters have one.</summary>
    static string Plain(string field, string separator) => Signs().Replace(field.Replace("'s", ""), separator).Trim('-', '/');

    [GeneratedRegex(@"\W+")]
    private static partial Regex Signs();

    [GeneratedRegex("_en$")]
    private static partial Regex EnglishCode();
}
