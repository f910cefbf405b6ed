using System.Runtime.InteropServices;

namespace Pemko.Desktop;

/// <summary>The link by which somebody opened the game. When it runs already, the second program knocks: it leaves its link in the game's folder, an empty one if it has none.</summary>
static partial class OpenedLink
{
    const int AnyProgram = -1;

    static readonly string file = Path.Combine(DesktopDevice.Folder, "link");

    static string last = Environment.GetCommandLineArgs().Skip(1).FirstOrDefault(argument => argument.Contains("://", StringComparison.Ordinal)) ?? "";

    /// <summary>No game has taken away yet what was left for it.</summary>
    public static bool IsUnheard => File.Exists(file);

    /// <summary>Windows lets no program come to the front by itself. The one that was just opened may, and hands that on.</summary>
    public static void Knock()
    {
        if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(AnyProgram);
        Try(() => File.WriteAllText(file, last));
    }

    /// <summary>Takes away what another program has left, which tells it that it was heard.</summary>
    /// <returns>Whether there was something.</returns>
    public static bool HearKnock() => File.Exists(file) && Try(() =>
    {
        string left = File.ReadAllText(file);
        File.Delete(file);
        if (left.Length > 0) last = left;
    });

    /// <summary>Each one is given once; empty when there is none.</summary>
    public static string Take()
    {
        HearKnock();
        (var link, last) = (last, "");
        return link;
    }

    static bool Try(Action work)
    {
        try { work(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
        return true;
    }

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(int process);
}
