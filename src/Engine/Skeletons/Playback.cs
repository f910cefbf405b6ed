using Pemko.Engine.Time;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// What a skeleton plays, track by track, and who is told. An animation tells its start inside the call that sets it; its events in order of time; its
/// completion at the end of each pass, so a loop tells it again and again and one that was replaced never does. One that is replaced while it plays,
/// without clearing, tells its interruption once the new one is in place. Listeners may set the next animation at any time: the last one set wins.
/// </summary>
sealed class Playback(Func<string, Clip?> find, GameClock clock)
{
    readonly List<Entry?> tracks = [null];

    public event Action<string>? Started, Happened, Completed, Interrupted;

    public float TimeScale { get; set; } = 1;

    /// <summary>Grows whenever another animation takes over.</summary>
    public int Changes { get; private set; }

    public IReadOnlyList<Entry?> Tracks => tracks;

    public Entry? this[int track] => track < tracks.Count ? tracks[track] : null;

    public void Clear()
    {
        for (int i = 0; i < tracks.Count; i++) tracks[i] = null;
    }

    public void Play(string name, bool loops, int track) => Begin(new(name, find(name), loops, clock.Now), track);

    public void Queue(string name, bool loops, float delay, int track)
    {
        var last = this[track];
        if (last == null)
        {
            Play(name, loops, track);
            return;
        }
        while (last.Next != null) last = last.Next;
        last.Next = new(name, find(name), loops, 0) { Delay = delay };
    }

    public void SkipTo(float seconds)
    {
        if (tracks[0] is not { } entry) return;
        entry.Time = entry.Loops ? seconds % entry.Length : Math.Min(seconds, entry.Length);
        entry.Age = seconds;
    }

    public void Step()
    {
        for (int i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is not { } entry) continue;
            double seconds = (clock.Now - entry.SteppedTo) * TimeScale;
            entry.SteppedTo = clock.Now;
            Advance(i, seconds);
        }
    }

    /// <summary>Goes on after a time in which nobody looked.</summary>
    public void Resume()
    {
        foreach (var entry in tracks)
            if (entry != null) entry.SteppedTo = clock.Now;
    }

    /// <summary>The same animations at the same moments, told to nobody yet.</summary>
    public Playback Copy(Func<string, Clip?> find, GameClock clock)
    {
        var copy = new Playback(find, clock) { TimeScale = TimeScale };
        copy.tracks.Clear();
        foreach (var entry in tracks) copy.tracks.Add(entry?.Copy());
        return copy;
    }

    void Begin(Entry entry, int track)
    {
        while (tracks.Count <= track) tracks.Add(null);
        var before = tracks[track];
        tracks[track] = entry;
        Changes++;
        if (before is { HasEnded: false }) Interrupted?.Invoke(before.Name);
        if (tracks[track] == entry) Started?.Invoke(entry.Name);
    }

    /// <summary>Moves a track on from one thing that happens to the next until the time is used up.</summary>
    void Advance(int track, double seconds)
    {
        while (tracks[track] is { } entry)
        {
            double toEnd = entry.HasEnded ? double.MaxValue : entry.Length - entry.Time, toNext = entry.UntilNext;
            double step = Math.Min(seconds, Math.Min(toEnd, toNext));
            bool ends = toEnd - step <= GameClock.Tolerance, isNext = toNext - step <= GameClock.Tolerance;
            if (!entry.HasEnded && !TellEvents(entry, track, ends ? entry.Length : entry.Time + step)) return;
            entry.Age += step;
            seconds -= step;
            if (ends && !EndPass(entry, track)) return;
            if ((ends || isNext) && entry.UntilNext <= GameClock.Tolerance)
            {
                var next = entry.Next!;
                next.SteppedTo = clock.Now;
                Begin(next, track);
                if (tracks[track] != next) return;
            }
            else if (!ends) return;
        }
    }

    /// <summary>False: a listener has set another animation, which begins with the next step.</summary>
    bool TellEvents(Entry entry, int track, double until)
    {
        double from = entry.Time;
        entry.Time = until;
        foreach (var (time, name) in entry.Clip?.Events ?? [])
            if (time >= from && time < until)
            {
                Happened?.Invoke(name);
                if (tracks[track] != entry) return false;
            }
        return true;
    }

    bool EndPass(Entry entry, int track)
    {
        entry.HasEnded = !entry.Loops;
        if (entry.Loops) entry.Time = 0;
        Completed?.Invoke(entry.Name);
        if (tracks[track] != entry) return false;
        entry.HasEnded |= entry.Next is { Delay: <= 0 };
        return true;
    }
}
