using System.Text.RegularExpressions;

namespace Pemko.Game.Parents.Panel;

/// <summary>Shows in the label beside it whose pictures, sounds and letters the game uses, as the notices of its content say it.</summary>
public sealed partial class ThanksText : Component
{
    /// <summary>Notices in the way of web texts, one below the other.</summary>
    public List<string> Notices { get; set; } = [];

    protected override void OnCreated() => Object.Need<Label>().Text = string.Join("\n\n", Notices.Select(name => Plain(World.Resources.Text(name) ?? "")));

    /// <summary>Headings in colour, tables as lines, links by their names.</summary>
    static string Plain(string notice)
    {
        var text = Ruler().Replace(Quote().Replace(notice.ReplaceLineEndings("\n"), ""), "");
        text = Link().Replace(text, "$1");
        text = Row().Replace(text, line => string.Join(" \u00b7 ", line.Groups[1].Value.Split('|').Select(cell => cell.Trim()).Take(2)));
        text = WrappedLine().Replace(text, " ");
        return Heading().Replace(text, "<color=#3d8fb5>$1</color>").Replace("`", "").Trim();
    }

    [GeneratedRegex("^> ?", RegexOptions.Multiline)]
    private static partial Regex Quote();

    [GeneratedRegex(@"^\|[ \-|]+\|\n", RegexOptions.Multiline)]
    private static partial Regex Ruler();

    [GeneratedRegex(@"\[([^\]]+)\]\([^)]+\)")]
    private static partial Regex Link();

    [GeneratedRegex(@"^\|(.+)\|$", RegexOptions.Multiline)]
    private static partial Regex Row();

    /// <summary>Sentences are broken in the file where a line was full.</summary>
    [GeneratedRegex(@"(?<=^[^\n\u00b7#]{90,})\n(?=[^\n|#])", RegexOptions.Multiline)]
    private static partial Regex WrappedLine();

    [GeneratedRegex("^#+ (.+)$", RegexOptions.Multiline)]
    private static partial Regex Heading();
}
