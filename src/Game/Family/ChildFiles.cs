using System.Text;
using System.Text.RegularExpressions;

namespace Pemko.Game.Family;

/// <summary>
/// What the files of a child are called: "Mia.xml", "Mia_ReportCardJson.json". A family types the names, so what would lead elsewhere, or to a file of the
/// game's own, is written as web addresses write it: "UserData" has "%55serData.xml".
/// </summary>
static partial class ChildFiles
{
    const string Profile = ".xml", ReportCard = "_ReportCardJson.json", Progress = "_allModeDetails.json";

    /// <summary>Leaves room for the endings within the 255 bytes that folders take.</summary>
    const int LongestName = 180;

    public static string ProfileOf(string child) => Escape(child) + Profile;

    public static string ReportCardOf(string child) => Escape(child) + ReportCard;

    public static string ProgressOf(string child) => Escape(child) + Progress;

    public static IEnumerable<string> AllOf(string child) => [ProfileOf(child), ReportCardOf(child), ProgressOf(child)];

    /// <summary>The child that a file in the family's folder describes, if any.</summary>
    public static string? ChildOf(string file)
    {
        if (!file.EndsWith(Profile, StringComparison.Ordinal) || file.Contains('/')) return null;
        var name = file[..^Profile.Length];
        return TakenByTheGame().IsMatch(name) ? null : Uri.UnescapeDataString(name);
    }

    /// <summary>Why a child can't have this name, or null when it can.</summary>
    public static string? Objection(string child) =>
        child.Trim() == "" ? "it is empty"
        : child.Any(char.IsControl) || child.EnumerateRunes().Contains(Rune.ReplacementChar) ? "it holds characters that nobody can read"
        : Encoding.UTF8.GetByteCount(Escape(child)) > LongestName ? "it is too long"
        : null;

    static string Escape(string child)
    {
        var escaped = Dangerous().Replace(child, match => Uri.HexEscape(match.Value[0]));
        return TakenByTheGame().IsMatch(child) || TakenByTheSystem().IsMatch(child) ? Uri.HexEscape(escaped[0]) + escaped[1..] : escaped;
    }

    [GeneratedRegex("""[/\\:*?"<>|%\x00-\x1F]""")]
    private static partial Regex Dangerous();

    [GeneratedRegex("^(UserData|DownloadData|BundlePatchData|ModeData)$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex TakenByTheGame();

    /// <summary>Under some systems these are devices, whatever their ending.</summary>
    [GeneratedRegex(@"^(CON|PRN|AUX|NUL|COM\d|LPT\d)(\.|$)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex TakenByTheSystem();
}
