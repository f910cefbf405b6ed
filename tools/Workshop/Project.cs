namespace Pemko.Workshop;

/// <summary>The project's folders, from wherever the command was started.</summary>
static class Project
{
    public static string Root { get; } = Find();

    public static string Content => Path.Combine(Root, "content");

    public static string Resources => Path.Combine(Content, "Resources");

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Pemko.slnx"))) return folder;
        throw new DirectoryNotFoundException("The workshop runs inside the project only");
    }
}
