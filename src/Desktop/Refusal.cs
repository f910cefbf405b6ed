using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Tells a family why there is no game, in a box, since hardly any family looks at a terminal.</summary>
static unsafe partial class Refusal
{
    const string Title = "Pemko";
    const uint ErrorSign = 0x10;

    /// <param name="note">Writes it down for whoever helps them.</param>
    /// <returns>The program's exit status.</returns>
    public static int Say(string reason, Action<string> note)
    {
        note(reason);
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
