namespace Pemko.Desktop;

/// <summary>The link by which somebody opened the game. When it runs already, the second program leaves its link in the game's folder.</summary>
static class OpenedLink
{
    static readonly string file = Path.Combine(DesktopDevice.Folder, "link");

    static string last = Environment.GetCommandLineArgs().Skip(1).FirstOrDefault(argument => argument.Contains("://", StringComparison.Ordinal)) ?? "";

    /// <summary>Each one is given once; empty when there is none.</summary>
    public static string Take()
    {
        Try(() =>
        {
            if (!File.Exists(file)) return;
            last = File.ReadAllText(file);
            File.Delete(file);
        });
        (var link, last) = (last, "");
        return link;
    }

    public static void LeaveForTheOther()
    {
        if (last != "") Try(() => File.WriteAllText(file, last));
    }

    static void Try(Action work)
    {
        try { work(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
