using Pemko.Engine.Input;
using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Testing;

/// <summary>Plays a script, one command a line. Its first fault or unmet expectation ends it.</summary>
/// <param name="open">Opens the game.</param>
/// <param name="print">Takes what the script prints.</param>
/// <param name="log">Takes what the game logs.</param>
/// <param name="boot">Opens the game as a family does, if that is another way.</param>
public sealed class StageScript(Action<World> open, Action<string> print, Action<string> log, Action<World>? boot = null) : IDisposable
{
    StagePlayer? player;

    StagePlayer Player => player ??= new(open, null, log);

    /// <returns>Whether it came to its end; if not, the line and the cause were logged.</returns>
    public bool Run(string name, TextReader script)
    {
        for (int number = 1; script.ReadLine() is { } line; number++)
        {
            line = WithoutComment(line).Trim();
            if (line == "") continue;
            try { Run(line); }
            catch (Exception error)
            {
                log($"{name}:{number}: {line}\n  {(error is StageException or FormatException ? error.Message : error)}");
                return false;
            }
        }
        return true;
    }

    public void Dispose() => player?.Dispose();

    void Run(string line)
    {
        int space = line.IndexOf(' ');
        var (command, rest) = space < 0 ? (line, "") : (line[..space], line[space..].Trim());
        int finger = TakeFinger(ref rest);
        switch (command)
        {
            case "start": Start(rest); break;
            case "wait": Player.Wait(Seconds(rest)); break;
            case "until": Until(rest); break;
            case "tap": Player.Tap(Unquoted(rest), finger); break;
            case "press": Player.Press(Unquoted(rest), finger); break;
            case "release": Player.Release(finger); break;
            case "move": WithNumber(rest, 0, (place, seconds) => Player.Move(place, seconds, finger)); break;
            case "drag": Drag(rest, finger); break;
            case "key": WithNumber(rest, 0, (key, seconds) => Player.PressKey(KeyOf(key), seconds)); break;
            case "type": Player.Type(Unquoted(rest)); break;
            case "print": print(Evaluator.Format(Player.Value(rest)).ReplaceLineEndings("\\n")); break;
            case "set": Set(rest); break;
            case "call": Player.Call(rest); break;
            case "expect": Expect(rest); break;
            case "tree": WithNumber(rest, 99, (place, levels) => print(TreePrinter.Print(place == "" ? Player.World.Root : Player.FindHidden(place), (int)levels))); break;
            case "sounds": PrintSounds(); break;
            case "shot": Player.Shoot(Unquoted(rest)); break;
            default: throw new StageException($"there is no command \"{command}\"; there are start wait until tap press release move drag key type print set call expect tree sounds shot");
        }
    }

    void Start(string options)
    {
        var settings = StageOptions.Read(options);
        player?.Dispose();
        player = new(settings.Boots && boot != null ? boot : open, settings, log);
    }

    void Until(string rest)
    {
        int at = rest.LastIndexOf(" max ", StringComparison.Ordinal);
        var condition = at < 0 ? rest : rest[..at];
        var sides = "";
        try { Player.Until(() => Player.Holds(condition, out sides), at < 0 ? 60 : Seconds(rest[(at + 5)..]), condition); }
        catch (StageException error) when (sides != "") { throw new StageException($"{error.Message}: at the end {sides}"); }
    }

    void Drag(string rest, int finger)
    {
        int arrow = rest.IndexOf("->", StringComparison.Ordinal);
        if (arrow < 0) throw new StageException("drag wants A -> B and, if you like, seconds");
        WithNumber(rest[(arrow + 2)..].Trim(), .3, (to, seconds) => Player.Drag(Unquoted(rest[..arrow].Trim()), to, seconds, finger));
    }

    /// <summary>"press Ball finger=2": each finger is a touch of its own. Without it the mouse is meant.</summary>
    static int TakeFinger(ref string rest)
    {
        int at = rest.LastIndexOf("finger=", StringComparison.Ordinal);
        if (at < 0 || !int.TryParse(rest[(at + 7)..], out int finger)) return InputEvent.Mouse;
        rest = rest[..at].TrimEnd();
        return finger;
    }

    void Set(string rest)
    {
        int equals = rest.IndexOf('=');
        if (equals < 0) throw new StageException("set wants Type.member = value");
        Player.Set(rest[..equals], rest[(equals + 1)..]);
    }

    void Expect(string rest)
    {
        if (!Player.Holds(rest, out var sides)) throw new StageException($"does not hold: {sides}");
    }

    void PrintSounds()
    {
        foreach (var sound in Player.TakeSounds())
            print($"{sound.Time:0.000} {sound.Group} {sound.Clip} {(sound.Found ? "found" : "missing")}");
    }

    /// <summary>A comment stands alone or behind a space; #ffffff is a colour.</summary>
    static string WithoutComment(string line)
    {
        if (line.TrimStart().StartsWith('#')) return "";
        bool quoted = false;
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] == '"') quoted = !quoted;
            if (!quoted && string.CompareOrdinal(line, i, " # ", 0, 3) == 0) return line[..i];
        }
        return line;
    }

    /// <summary>A place and a last word that is a number; a place that ends with a number wants quotes.</summary>
    static void WithNumber(string text, double otherwise, Action<string, double> run)
    {
        int space = text.LastIndexOf(' ');
        if (space > 0 && !text.EndsWith('"') && Evaluator.Number(text[(space + 1)..]) is { } number) run(Unquoted(text[..space].Trim()), number);
        else run(Unquoted(text), otherwise);
    }

    static string Unquoted(string text) => Words.Unquote(text);

    static double Seconds(string text) => Evaluator.Number(text) ?? throw new StageException($"\"{text}\" is no number");

    static Key KeyOf(string name) => Enum.TryParse<Key>(name, out var key) ? key : throw new StageException($"there is no key {name}{Closest.To(name, Enum.GetNames<Key>())}");
}
