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
    static Action save = () => { };

    /// <param name="saving">Stores what isn't stored yet.</param>
    public static void Survive(Action saving)
    {
        save = saving;
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        XSetErrorHandler(&Ignore);
        XSetIOErrorHandler(&SaveAtTheEnd);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, nint error) => 0;

    /// <summary>The program ends when this returns.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int SaveAtTheEnd(nint display)
    {
        try { save(); }
        catch (Exception error) { Console.Error.WriteLine($"error: the last changes are lost: {error.Message}"); }
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
