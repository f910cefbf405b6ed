using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>
/// The X window system ends a program at its first refused request, such as the one for OpenGL on a machine without a driver. Whoever asked notices the
/// refusal anyway and goes on without.
/// </summary>
static unsafe partial class DisplayErrors
{
    public static void Survive()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") XSetErrorHandler(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
}
