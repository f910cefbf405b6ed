namespace Pemko.Desktop;

/// <summary>The link by which somebody opened the game. When it runs already, the second program leaves its link in the game's folder, an empty one if it has none.</summary>
static class OpenedLink
{
    static readonly string file = Path.Combine(DesktopDevice.Folder, "link");

    static string last = Environment.GetCommandLineArgs().Skip(1).FirstOrDefault(argument => argument.Contains("://", StringComparison.Ordinal)) ?? "";

    static DateTime heard;

    /// <summary>A second program was started since the last call.</summary>
    public static bool HasKnocked
    {
        get
        {
            var left = File.GetLastWriteTimeUtc(file);
            if (left == heard) return false;
            heard = left;
            return File.Exists(file);
        }
    }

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

    public static void LeaveForTheOther() => Try(() => File.WriteAllText(file, last));

    static void Try(Action work)
    {
        try { work(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
