using System.Text;
using System.Threading.Channels;

namespace Pemko.Desktop;

/// <summary>
/// What the log tells goes to the terminal, and into a file that a family can send when something went wrong. The one of the start before stays beside it. It
/// is written beside the game, so that a slow disk never stops a frame; where nothing can be written there is none.
/// </summary>
sealed class LogFile
{
    /// <summary>Something that fails in every frame must not fill the disk.</summary>
    const int MostLetters = 500_000;

    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(1);

    readonly Channel<string> lines = Channel.CreateUnbounded<string>();
    readonly Task writer;
    int room = MostLetters;

    public LogFile(string folder)
    {
        writer = Keep(folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();
    }

    /// <summary>The log hands over one line at a time.</summary>
    public void Write(string line)
    {
        int length = line.Length + Environment.NewLine.Length;
        if (length <= room && lines.Writer.TryWrite(line)) room -= length;
        Console.Error.WriteLine(line);
    }

    /// <summary>The program ends: what was told last is the most telling.</summary>
    public void Finish()
    {
        lines.Writer.TryComplete();
        writer.Wait(longestWait);
    }

    async Task Keep(string folder)
    {
        string file = Path.Combine(folder, "log.txt");
        try
        {
            Directory.CreateDirectory(folder);
            if (File.Exists(file)) File.Move(file, Path.Combine(folder, "log-before.txt"), overwrite: true);
            await Task.Yield();         // only now: while the game looks through this folder nothing there may vanish
            using var text = new StreamWriter(file, append: false, Encoding.UTF8) { AutoFlush = true };
            await foreach (string line in lines.Reader.ReadAllAsync()) text.WriteLine(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
