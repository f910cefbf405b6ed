namespace Pemko.Workshop.Mockups;

static class MockupCommand
{
    internal const string Help = "  draft MOCKUP.json [SCREEN]   the first draft of a screen's template, from its composed picture in the art folder";

    internal static int Run(string[] args)
    {
        if (args is not ([_] or [_, _]))
        {
            Console.Error.WriteLine(Help);
            return 1;
        }
        var file = Path.GetFullPath(args[0]);
        Console.Write(new TemplateDraft(ArtFolderOf(file)).Write(args.Length > 1 ? args[1] : Path.GetFileNameWithoutExtension(file), MockupFile.Read(file)));
        return 0;
    }

    /// <summary>Mock-ups name their pictures from there.</summary>
    static string ArtFolderOf(string file)
    {
        for (var folder = Path.GetDirectoryName(file); folder != null; folder = Path.GetDirectoryName(folder))
            if (Path.GetFileName(folder) == "art") return folder;
        throw new DirectoryNotFoundException($"{file} lies in no folder called \"art\"");
    }
}
