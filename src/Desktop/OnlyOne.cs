namespace Pemko.Desktop;

/// <summary>Impatient clicks start the program twice. Two games would talk over each other and share one set of files, so the second one goes.</summary>
static class OnlyOne
{
    /// <summary>What Windows, Linux and macOS answer when another program holds the file. All else means that nothing can be written here.</summary>
    static readonly int[] heldByAnother = [unchecked((int)0x80070020), 11, 35];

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
