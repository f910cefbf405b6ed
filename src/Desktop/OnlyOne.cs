namespace Pemko.Desktop;

/// <summary>Impatient clicks start the program twice. Two games would talk over each other and share one set of files, so the second one goes.</summary>
static class OnlyOne
{
    /// <param name="seat">Held until the program ends, however it ends. None where nothing can be written: then there is nothing to share either.</param>
    /// <returns>False: another game runs.</returns>
    public static bool TakeSeat(string folder, out FileStream? seat)
    {
        var file = Path.Combine(folder, "running");
        seat = null;
        try { seat = new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (UnauthorizedAccessException) { }
        catch (IOException) { return !File.Exists(file); }
        return true;
    }
}
