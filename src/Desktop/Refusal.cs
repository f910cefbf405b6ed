using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Tells a family why there is no game: at the terminal, and in a box, since hardly any family has opened one.</summary>
static unsafe partial class Refusal
{
    const string Title = "Pemko";
    const uint ErrorSign = 0x10;

    /// <returns>The program's exit status.</returns>
    public static int Say(string reason)
    {
        Console.Error.WriteLine(reason);
        try
        {
            if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, reason, Title, ErrorSign);         // SDL may be what is missing
            else SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, reason, null);
        }
        catch (DllNotFoundException) { }
        return 1;
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
