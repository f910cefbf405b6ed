using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>SDL ends the whole program when a PulseAudio server has no loudspeakers. So the server is asked first.</summary>
static unsafe partial class PulseServer
{
    const int Playback = 1, Signed16 = 3, NoSuchThing = 5;

    /// <summary>False only when there is such a server, and it has none.</summary>
    public static bool HasLoudspeakers()
    {
        if (!OperatingSystem.IsLinux() || SDL_GetHint(SDL_HINT_AUDIO_DRIVER) != null) return true;
        try
        {
            var format = new Format(Signed16, 44100, 2);
            nint stream = pa_simple_new(null, "Pemko", Playback, null, "Pemko", &format, 0, 0, out int error);
            if (stream != 0) pa_simple_free(stream);
            return stream != 0 || error != NoSuchThing;
        }
        catch (DllNotFoundException) { return true; }
    }

    [LibraryImport("libpulse-simple.so.0", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(string? server, string name, int direction, string? device, string purpose, Format* format, nint channels, nint buffer, out int error);

    [LibraryImport("libpulse-simple.so.0")]
    private static partial void pa_simple_free(nint stream);

    readonly record struct Format(int Kind, uint Rate, byte Channels);
}
