using System.Runtime.InteropServices;

namespace Pemko.Desktop;

/// <summary>
/// Pictures are blocks of some kilobytes to megabytes that come and go. The usual C library of Linux keeps such blocks for itself once a few were freed, in a
/// heap for each thread, and the game would grow for hours.
/// </summary>
static partial class NativeMemory
{
    const int MapThreshold = -3, MostHeaps = -8, LargeBytes = 1 << 18;

    /// <summary>From now on, what is large goes back to the system when it is freed. Other libraries do that anyway.</summary>
    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = mallopt(MapThreshold, LargeBytes);
            _ = mallopt(MostHeaps, 1);
        }
        catch (Exception other) when (other is DllNotFoundException or EntryPointNotFoundException) { }
    }

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int setting, int value);
}
