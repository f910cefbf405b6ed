using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>
/// The X window system ends a program at its first refused request, such as the one for OpenGL on a machine without a driver. Whoever asked notices the
/// refusal anyway and goes on without. When the whole screen goes, the program must end, but not without what the family changed last.
/// </summary>
static unsafe partial class DisplayErrors
{
    static readonly TimeSpan betweenLooks = TimeSpan.FromSeconds(2);

    static Action save = () => { };
    static Timer? watch;

    /// <param name="saving">Stores what isn't stored yet.</param>
    public static void Survive(Action saving)
    {
        save = saving;
        switch (SDL_GetCurrentVideoDriver())
        {
            case "x11":
                XSetErrorHandler(&Ignore);
                XSetIOErrorHandler(&SaveAtTheEnd);
                break;
            case "wayland":
                WatchWayland(SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0));
                break;
        }
    }

    /// <summary>To be called before the connection to the screen is closed.</summary>
    public static void EndWatch() => watch?.Dispose();

    /// <summary>SDL may wait for ever until a screen that has gone shows the last picture. Mostly it doesn't, and the game has time to end by itself.</summary>
    static void WatchWayland(nint display)
    {
        bool wasGone = false;
        watch = new(_ =>
        {
            bool isGone = wl_display_get_error(display) != 0;
            if (isGone && wasGone)
            {
                SaveOrTell();
                Environment.Exit(0);
            }
            wasGone = isGone;
        }, null, betweenLooks, betweenLooks);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, nint error) => 0;

    /// <summary>The program ends when this returns.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int SaveAtTheEnd(nint display)
    {
        SaveOrTell();
        return 0;
    }

    static void SaveOrTell()
    {
        try { save(); }
        catch (Exception error) { Console.Error.WriteLine($"error: the last changes are lost: {error.Message}"); }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [LibraryImport("libwayland-client.so.0")]
    private static partial int wl_display_get_error(nint display);
}
