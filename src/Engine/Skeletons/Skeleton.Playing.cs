using Pemko.Engine.Scene;

namespace Pemko.Engine.Skeletons;

public sealed partial class Skeleton
{
    Playback? playback;

    /// <summary>An animation began; told inside the call that set it.</summary>
    public event Action<string>? Started;

    /// <summary>A named event of the animation that plays.</summary>
    public event Action<string>? Happened;

    /// <summary>An animation reached its end; a looping one tells it at the end of every pass, an interrupted one never.</summary>
    public event Action<string>? Completed;

    /// <summary>A playing animation was replaced without <see cref="Clear"/>. The new one is in place already.</summary>
    public event Action<string>? Interrupted;

    /// <summary>What it plays over and over from the beginning, until told otherwise.</summary>
    public string Idle { get; set; } = "";

    /// <summary>The animation that was set last on the first track, also after its end; empty when cleared.</summary>
    public string Current => playback?[0]?.Name ?? "";

    /// <summary>Seconds that one pass of it takes.</summary>
    public float CurrentLength => playback?[0]?.Length ?? 0;

    public float TimeScale { get => Playback.TimeScale; set => Playback.TimeScale = value; }

    public IEnumerable<string> Names => Figure?.Rig.Names ?? [];

    public bool Has(string animation) => Figure?.Rig.Find(animation) != null;

    /// <summary>Stops everything; the pose stays, and nobody is told.</summary>
    public void Clear() => Playback.Clear();

    /// <param name="track">Animations on higher tracks lie above the first one and move only what they name.</param>
    public void Play(string animation, bool loop = false, int track = 0)
    {
        isPosed = false;
        Playback.Play(animation, loop, track);
    }

    /// <summary>The animation of the first track goes on as if it had begun this many seconds ago. What would have happened until then is told to nobody.</summary>
    public void SkipTo(float seconds) => Playback.SkipTo(seconds);

    /// <summary>Plays an animation behind the last one.</summary>
    /// <param name="delay">0: when that one ends. Otherwise this many seconds after it started.</param>
    public void Queue(string animation, bool loop = false, float delay = 0, int track = 0) => Playback.Queue(animation, loop, delay, track);

    protected override void OnEnabled()
    {
        playback?.Resume();
        World.Service<SkeletonSteps>().Add(this);
    }

    protected override void OnStarted()
    {
        if (Idle != "" && Current == "") Play(Idle, true);
    }

    protected override void OnDisabled() => World.Service<SkeletonSteps>().Remove(this);

    protected internal override void OnCopied(Component original)
    {
        var other = (Skeleton)original;
        shown = [.. other.shown];
        if (other.playback != null) playback = Listen(other.playback.Copy(Find, World.Clock));
    }

    internal void Advance()
    {
        isPosed = false;
        playback?.Step();
    }

    Playback Playback => playback ??= Listen(new(Find, World.Clock));

    Playback Listen(Playback playback)
    {
        playback.Started += name => Tell(Started, name);
        playback.Happened += name => Tell(Happened, name);
        playback.Completed += name => Tell(Completed, name);
        playback.Interrupted += name => Tell(Interrupted, name);
        return playback;
    }

    /// <summary>One who fails must not keep the news from the next: that one may be whom the whole performance waits for.</summary>
    void Tell(Action<string>? listeners, string name)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(name); }
            catch (Exception error) { World.Log.ErrorOnce($"{Object.Path}: a listener failed at \"{name}\": {error}"); }
        }
    }

    Clip? Find(string animation)
    {
        try
        {
            if (Figure?.Rig.Find(animation) is { } clip) return clip;
            World.Log.ErrorOnce($"\"{Rig}\" has no animation \"{animation}\"");
        }
        catch (Exception error) { World.Log.ErrorOnce($"The animation \"{animation}\" of \"{Rig}\" is damaged: {error.Message}"); }
        return null;
    }
}
