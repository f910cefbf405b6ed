using System.Text.Json;
using System.Text.RegularExpressions;

namespace Pemko.Workshop;

/// <summary>Goes through code, templates and tables for texts that may name something.</summary>
static partial class AskedNames
{
    public static IEnumerable<AskedName> All() => Files(Path.Combine(Project.Root, "src/Game"), ".cs").Where(file => !file.Contains("/obj/")).SelectMany(InCode)
        .Concat(Files(Project.Content, ".scene").SelectMany(InTemplate))
        .Concat(Files(Project.Content, ".json", ".csv").Where(file => !file.Contains("/Skeletons/")).SelectMany(InTable));

    /// <summary>Props play states by name in the same way.</summary>
    public static IEnumerable<string> StatesOfMachines()
    {
        var packs = Directory.GetDirectories(Path.Combine(Project.Content, "Packs"));
        foreach (var file in packs.Append(Project.Resources).Select(pack => Path.Combine(pack, "Animations")).Where(Directory.Exists).SelectMany(folder => Files(folder, ".json")))
        {
            using var machine = JsonDocument.Parse(File.ReadAllText(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
            foreach (var state in machine.RootElement.GetProperty("states").EnumerateObject()) yield return state.Name;
        }
    }

    static IEnumerable<string> Files(string folder, params string[] kinds) =>
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => kinds.Contains(Path.GetExtension(file))).Order(StringComparer.Ordinal);

    static IEnumerable<AskedName> InCode(string file)
    {
        string all = File.ReadAllText(file);
        bool hasSkeleton = all.Contains("Skeleton", StringComparison.Ordinal);
        foreach (var (place, line) in Lines(file))
            foreach (Match text in Quoted().Matches(Comment().Replace(line, "")))
                yield return new(place, text.Groups["text"].Value, text.Groups["call"].Value, IsPlayed: hasSkeleton && Playing().IsMatch(text.Groups["call"].Value));
    }

    /// <summary>The values on the object that carries the skeleton are meant for it.</summary>
    static IEnumerable<AskedName> InTemplate(string file)
    {
        string rig = "";
        foreach (var (place, line) in Lines(file))
        {
            if (!line.TrimStart().StartsWith('+')) rig = "";
            if (RigOf().Match(line) is { Success: true } found) rig = found.Groups[1].Value;
            foreach (Match value in Value().Matches(FirstWord().Replace(line, ""))) yield return new(place, value.Groups["text"].Value, value.Groups["call"].Value, rig);
        }
    }

    static IEnumerable<AskedName> InTable(string file) =>
        from line in Lines(file) from Match text in Quoted().Matches(line.Text) select new AskedName(line.Place, text.Groups["text"].Value);

    static IEnumerable<(string Place, string Text)> Lines(string file) =>
        File.ReadLines(file).Select((line, i) => ($"{Path.GetRelativePath(Project.Root, file)}:{i + 1}", line));

    [GeneratedRegex("""((?<call>\w+)\(\s*)?\$?"(?<text>(?:[^"\\]|\\.)*)"(?!:)""")]
    private static partial Regex Quoted();

    [GeneratedRegex("^(Play|Queue|Has)$|Animation")]
    private static partial Regex Playing();

    [GeneratedRegex("""^\s*//.*|(?<=\s)// .*$""")]
    private static partial Regex Comment();

    [GeneratedRegex("""\+ Skeleton .*?Rig=(\w+)""")]
    private static partial Regex RigOf();

    /// <summary>The name of an object; it asks for nothing.</summary>
    [GeneratedRegex(@"^\s*[^\s=\[""]+(?=\s|$)")]
    private static partial Regex FirstWord();

    [GeneratedRegex("""((?<call>\w+)=|(?<=[\[ ]))("(?<text>[^"]*)"|(?<text>[^\s"\[\]=@]+))(?=[\s\]]|$)""")]
    private static partial Regex Value();
}
