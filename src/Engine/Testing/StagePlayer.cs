using Pemko.Engine.Delivery;
using Pemko.Engine.Device;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Engine.Time;
using SkiaSharp;

namespace Pemko.Engine.Testing;

/// <summary>
/// Plays the whole game without a window: real templates, content, files and pointer events, on a time that passes as fast as the machine can.
/// Nothing is drawn unless a picture is asked for.
/// </summary>
public sealed partial class StagePlayer : IDisposable
{
    readonly List<string> lines = [], allowed = [];
    readonly Action<string>? write;
    readonly Evaluator evaluator;
    readonly Renderer renderer;
    readonly InputQueue input;
    string? unexpected;

    /// <param name="open">Opens the game in a world that has all its services.</param>
    /// <param name="write">Also gets each line of the log.</param>
    public StagePlayer(Action<World> open, StageSettings? settings = null, Action<string>? write = null)
    {
        this.write = write;
        settings ??= new();
        var clock = new StageClock(settings.Date);
        World = new(clock, settings.Seed, Note);
        clock.Seconds = () => World.Clock.RealNow;
        World.View.PixelSize = settings.Size;
        Device = new() { Language = settings.Language.ToLowerInvariant(), Country = settings.Country, Keyboard = settings.Keyboard, IsOnline = settings.Online };
        World.Provide<IDevice>(Device);
        World.Provide<IStorage>(settings.Data == null ? new MemoryStorage() : new FolderStorage(settings.Data, World.Log.Error, clock));
        World.Provide(new UnpackedFiles(World, settings.Data));
        World.Provide(new KeptPacks(World, settings.Data == null ? null : Path.Combine(settings.Data, "packs")));
        World.Provide<ISoundOutput>(new SilentOutput());
        (input, renderer, evaluator) = (World.Input, new(World), new(World, FindHidden));
        open(World);
        Step();
    }

    public World World { get; }
    public PretendDevice Device { get; }

    /// <summary>Everything the game wrote into its log.</summary>
    public IReadOnlyList<string> Lines => lines;

    /// <summary>Whether an error in the log ends the play, as tests want it.</summary>
    public bool StopsAtErrors { get; init; }

    /// <summary>Errors that hold this text are part of the play.</summary>
    public void Allow(string error) => allowed.Add(error);

    /// <summary>One frame.</summary>
    public void Step()
    {
        World.Step();
        if (!StopsAtErrors || unexpected is not { } error) return;
        unexpected = null;
        throw new StageException($"at {World.Clock.Now:0.###} s the game wrote: {error}");
    }

    public void Wait(double seconds)
    {
        for (long frames = (long)Math.Round(seconds / GameClock.StepSeconds); frames > 0; frames--) Step();
    }

    /// <summary>Plays on until something holds; fails when it doesn't come true in time.</summary>
    public void Until(Func<bool> condition, double max = 60, string what = "what was waited for")
    {
        for (double end = World.Clock.RealNow + max; !condition(); Step())
            if (World.Clock.RealNow >= end) throw new StageException($"{what} did not come true within {max} s");
    }

    /// <summary>A value as scripts write it: "GameplayUI.modeId".</summary>
    public object? Value(string expression) => evaluator.Value(expression);

    public void Set(string target, string value) => evaluator.Set(target, value);

    public void Call(string expression) => evaluator.Value(expression);

    public bool Holds(string condition, out string sides) => evaluator.Holds(condition, out sides);

    public SoundRequest[] TakeSounds() => World.Mixer.TakeRequests();

    /// <summary>What the window would show now, as a PNG file.</summary>
    public void Shoot(string file)
    {
        if (!file.EndsWith(".png", StringComparison.OrdinalIgnoreCase)) throw new StageException($"{file} must end in .png");     // else a drawing could be lost
        var size = World.View.PixelSize;
        using var surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        renderer.DrawForGood(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, png.ToArray());
    }

    public void Dispose() => World.Dispose();

    void Note(string line)
    {
        lines.Add(line);
        write?.Invoke(line);
        if (line.StartsWith("error: ", StringComparison.Ordinal) && !allowed.Exists(line.Contains)) unexpected ??= line;
    }
}
