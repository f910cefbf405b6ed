namespace Pemko.Workshop;

/// <summary>
/// What a command makes for a folder. Nothing is written before all of it could be made, so that a mistake in its sources costs nothing. What else lies there is
/// named, and stays: it may be somebody's own.
/// </summary>
sealed class MadeFiles(string folder)
{
    readonly SortedDictionary<string, string> files = new(StringComparer.Ordinal);

    /// <param name="kind">"Prefabs", "Texture": a pack keeps each in a folder with its own name.</param>
    public static MadeFiles InPack(string pack, string kind, string below = "") => new(Path.Combine(Project.Content, "Packs", pack, kind, pack, below));

    public void Add(string name, string text) => files[name] = text;

    public void Write()
    {
        foreach (var (name, text) in files)
        {
            var file = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        foreach (var other in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(file => !files.ContainsKey(Path.GetRelativePath(folder, file).Replace('\\', '/'))).Order())
            Console.Error.WriteLine($"{Path.GetRelativePath(Project.Root, other)} isn't made here: delete it, unless it is your own");
    }
}
