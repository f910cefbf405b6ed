using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;

namespace Pemko.Workshop.Skeletons;

/// <summary>
/// Finds animations and events that the game asks for but no character has, before a child waits for them. A text counts as a name when it is played, when
/// it lies in a folder of animations ("Toy_Garden/..."), or when it is a known name but for capitals, spaces and lines.
/// </summary>
public sealed class MissingAnimations
{
    internal const string Help = "  check-animations   names of animations and events that code, templates and tables ask for and no character has";

    readonly Dictionary<string, HashSet<string>> rigs;      // what each can play and tell
    readonly HashSet<string> names, folders, states;
    readonly ILookup<string, string> alike;

    MissingAnimations(SkeletonLibrary library)
    {
        rigs = Directory.GetDirectories(Path.Combine(Project.Resources, "Skeletons")).Where(folder => File.Exists(Path.Combine(folder, "rig.json"))).Select(folder => Path.GetFileName(folder)!)
            .ToDictionary(name => name, name => Known(library.Find(name)!));
        names = [.. rigs.Values.SelectMany(known => known)];
        folders = [.. names.Where(name => name.Contains('/')).Select(FolderOf)];
        alike = names.ToLookup(Plain);
        states = [.. AskedNames.StatesOfMachines()];
    }

    /// <summary>Each with the file and line that asks.</summary>
    public static IReadOnlyList<string> Find()
    {
        using var world = new World();
        var known = new MissingAnimations(world.Skeletons);
        return [.. AskedNames.All().Where(known.IsMissing).Select(known.Describe)];
    }

    static HashSet<string> Known(Rig rig) => [.. rig.Names, .. rig.Names.SelectMany(name => rig.Find(name)!.Events.Select(e => e.Name))];

    bool IsMissing(AskedName asked)
    {
        var known = rigs.GetValueOrDefault(asked.Rig) ?? names;
        if (asked.Text == "" || known.Contains(asked.Text)) return false;
        if (BeginningOf(asked.Text) is { } beginning)
            return (asked.IsPlayed || folders.Any(folder => TopOf(folder) == TopOf(beginning))) && !known.Any(name => name.StartsWith(beginning, StringComparison.Ordinal));
        if (asked.IsPlayed) return !states.Contains(asked.Text);
        return names.Contains(asked.Text) || asked.Text.Contains('/') && folders.Contains(FolderOf(asked.Text)) || asked.Text.Length > 5 && alike.Contains(Plain(asked.Text));
    }

    /// <summary>Some names are put together when they are played: "Room/" + reaction, or $"Room/{reaction}".</summary>
    static string? BeginningOf(string text) => text.IndexOf('{') is >= 0 and var brace ? text[..brace] : text.EndsWith('/') ? text : null;

    string Describe(AskedName asked)
    {
        var meant = alike[Plain(asked.Text)].FirstOrDefault(name => name != asked.Text);
        return $"{asked.Place}: {(asked.Rig == "" ? "nobody" : asked.Rig)} has \"{asked.Text}\"{(meant == null ? "" : $"; did you mean \"{meant}\"?")}";
    }

    static string FolderOf(string name) => name[..name.LastIndexOf('/')];

    static string TopOf(string name) => name.Split('/')[0];

    static string Plain(string name) => string.Concat(name.Where(char.IsLetterOrDigit)).ToLowerInvariant();
}
