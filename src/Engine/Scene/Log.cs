namespace Pemko.Engine.Scene;

/// <summary>Plain lines for whoever looks for the cause of something. Never holds names of children or secrets.</summary>
public sealed class Log(Action<string> write)
{
    readonly HashSet<string> said = [];

    /// <summary>How many errors were written; tests and the stage look at it.</summary>
    public int Errors { get; private set; }

    public void Info(string text) => write(text);

    public void Error(string text)
    {
        Errors++;
        write("error: " + text);
    }

    /// <summary>For what would otherwise be written in every frame, such as a missing picture.</summary>
    public void ErrorOnce(string text)
    {
        if (said.Add(text)) Error(text);
    }
}
