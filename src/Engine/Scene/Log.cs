namespace Pemko.Engine.Scene;

/// <summary>
/// Plain lines for whoever looks for the cause of something. Never holds names of children or secrets. Sounds and files are handled beside the game, so
/// any thread may write. Where they go may be full or closed: then nobody reads them, and the game goes on.
/// </summary>
public sealed class Log(Action<string> write)
{
    readonly Lock gate = new();
    readonly HashSet<string> said = [];
    List<string> hidden = [];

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

    /// <summary>From now on three dots stand wherever a line would name them. Objects may be called like a child, and errors quote what was typed.</summary>
    public void Hide(IEnumerable<string> names)
    {
        lock (gate) hidden = [.. hidden.Union(names).Where(name => name != "").OrderByDescending(name => name.Length)];     // "Ann-Marie" before "Ann"
    }

    void Write(string line)
    {
        foreach (string name in hidden) line = Without(name, line);
        try { write(line); }
        catch (IOException) { }
    }

    /// <summary>Only whole words go, or nobody could read the log of a child called "E".</summary>
    static string Without(string name, string line)
    {
        const string Dots = "...";
        for (int at = 0; (at = line.IndexOf(name, at, StringComparison.Ordinal)) >= 0;)
        {
            int end = at + name.Length;
            bool isWord = (at == 0 || !char.IsLetterOrDigit(line[at - 1])) && (end == line.Length || !char.IsLetterOrDigit(line[end]));
            if (isWord) line = line[..at] + Dots + line[end..];
            at += isWord ? Dots.Length : 1;
        }
        return line;
    }
}
