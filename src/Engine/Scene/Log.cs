namespace Pemko.Engine.Scene;

/// <summary>
/// Plain lines for whoever looks for the cause of something. Never holds names of children or secrets. Sounds and files are handled beside the game, so
/// any thread may write. Where they go may be full or closed: then nobody reads them, and the game goes on.
/// </summary>
public sealed class Log(Action<string> write)
{
    readonly Lock gate = new();
    readonly HashSet<string> said = [];

    /// <summary>How many errors were written; tests and the stage look at it.</summary>
    public int Errors { get; private set; }

    public void Info(string text)
    {
        lock (gate) Write(text);
    }

    public void Error(string text)
    {
        lock (gate)
        {
            Errors++;
            Write("error: " + text);
        }
    }

    /// <summary>For what would otherwise be written in every frame, such as a missing picture.</summary>
    public void ErrorOnce(string text)
    {
        lock (gate)
            if (said.Add(text)) Error(text);
    }

    void Write(string line)
    {
        try { write(line); }
        catch (IOException) { }
    }
}
