namespace Pemko.Game.Outreach.Film;

/// <summary>What one character does in a shot. In between he idles.</summary>
public sealed class FilmActor : Component
{
    const string Rest = "idle";

    readonly record struct Cue(float Second, string Clip, bool Loops);

    Cue[] cues = [];
    int last = -1;

    /// <summary>"2.1 point-up", "0 run loop": from that second on. Before 0: he is at it when the shot begins.</summary>
    public List<string> Clips { get; set; } = [];

    Skeleton Skeleton => Object.Need<Skeleton>();

    internal bool IsMoving { set => Skeleton.TimeScale = value ? 1 : 0; }

    /// <param name="anew">The film jumped to this moment.</param>
    internal void Show(float time, bool anew)
    {
        int now = Math.Max(0, Array.FindLastIndex(cues, cue => cue.Second <= time));
        if (now == last && !anew) return;
        last = now;
        Skeleton.Play(cues[now].Clip, cues[now].Loops);
        Skeleton.SkipTo(MathF.Max(0, time - cues[now].Second));
    }

    protected override void OnCreated() => cues = [.. Clips.Select(Read)];

    protected override void OnEnabled() => Skeleton.Completed += Idle;

    protected override void OnDisabled() => Skeleton.Completed -= Idle;

    void Idle(string clip)
    {
        if (last >= 0 && clip == cues[last].Clip && !cues[last].Loops) Skeleton.Play(Rest, true);
    }

    static Cue Read(string text)
    {
        var words = text.Split(' ');
        return new(float.Parse(words[0]), words[1], words.Length > 2);
    }
}
