namespace Pemko.Workshop;

/// <summary>The project's content, from wherever the command was started.</summary>
static class ContentFolder
{
    public static string Root { get; } = Find();

    public static string Resources => Path.Combine(Root, "Resources");

    /// <summary>Opens files below a folder of the resources.</summary>
    public static Func<string, Stream?> Opener(string folder) => name => Path.Combine(Resources, folder, name) is var path && File.Exists(path) ? File.OpenRead(path) : null;

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Pemko.slnx"))) return Path.Combine(folder, "content");
        throw new DirectoryNotFoundException("The workshop runs inside the project only");
    }
}
