using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Impatient clicks start the program twice. Two games would talk over each other and share one set of files, so the second one goes.</summary>
static class OnlyOne
{
    const int Tries = 100, MillisecondsBetweenTries = 50;

    /// <summary>What Windows, Linux and macOS answer when another program holds the file. All else means that nothing can be written here.</summary>
    static readonly int[] heldByAnother = [unchecked((int)0x80070020), 11, 35];

    /// <summary>A game that plays on hears the knock. One that doesn't is being closed, and its seat will soon be free.</summary>
    /// <param name="seat">As below.</param>
    /// <returns>False: another game runs, and comes to the front.</returns>
    public static bool WaitForSeat(string folder, out FileStream? seat)
    {
        if (TakeSeat(folder, out seat)) return true;
        OpenedLink.Knock();
        for (int tries = 0; OpenedLink.IsUnheard && tries < Tries; tries++)
        {
            SDL_Delay(MillisecondsBetweenTries);
            if (!TakeSeat(folder, out seat)) continue;
            OpenedLink.HearKnock();         // its own
            return true;
        }
        return false;
    }

    /// <param name="seat">Held until the program ends, however it ends. None where nothing can be written: then there is nothing to share either.</param>
    /// <returns>False: another game runs.</returns>
    public static bool TakeSeat(string folder, out FileStream? seat)
    {
        seat = null;
        try { seat = new(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (UnauthorizedAccessException) { }
        catch (IOException error) { return !heldByAnother.Contains(error.HResult); }
        return true;
    }
}
