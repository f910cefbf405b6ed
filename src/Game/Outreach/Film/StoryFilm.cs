namespace Pemko.Game.Outreach.Film;

/// <summary>The film of the makers' story: the shots below it, one after the other, with the narrator and a tune. It knows no screen; whoever shows it starts, pauses and moves it.</summary>
public sealed class StoryFilm : Component
{
    /// <summary>The next shot is built this long after one has begun, when nobody looks for a jerk.</summary>
    const float BuildsNextAfter = 1.5f;

    FilmShot[] shots = [];
    FilmShot? seen;

    public SoundSource Narrator { get; set; } = null!;
    public SoundSource Tune { get; set; } = null!;

    /// <summary>It was seen to its end.</summary>
    public event Action? Ended;

    public float Length => shots.Sum(shot => shot.Length);

    /// <summary>Seconds from the beginning.</summary>
    public float Time { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>It can begin without a jerk.</summary>
    public Wait Ready => shots[0].Build().Ready;

    public void Play()
    {
        if (Time >= Length) GoTo(0);
        IsPlaying = true;
        if (seen.Exists()) seen.IsMoving = true;
        else Show(anew: true);
        Narrator.Resume();
        if (Tune.Clip != null && Tune.Position == 0) Tune.Play();
        Tune.Resume();
    }

    public void Pause()
    {
        IsPlaying = false;
        if (seen.Exists()) seen.IsMoving = false;
        Narrator.Pause();
        Tune.Pause();
    }

    public void GoTo(float time)
    {
        Time = Math.Clamp(time, 0, Length);
        Narrator.Clip = null;
        if (Tune.Clip is { } tune) Tune.Position = Time % tune.Length;
        Show(anew: true);
        if (!IsPlaying) Pause();
    }

    protected override void OnCreated() => shots = [.. Object.GetInChildren<FilmShot>(includeHidden: true)];

    protected override void OnFrame()
    {
        if (!IsPlaying) return;
        Time = MathF.Min(Time + World.Clock.Delta, Length);
        Show(anew: false);
        if (Time < Length) return;
        Pause();
        Ended?.Invoke();
    }

    void Show(bool anew)
    {
        var (number, time) = Find(Time);
        var shot = shots[number];
        if (shot != seen)
        {
            for (int i = 0; i < shots.Length; i++)
                if (i != number) shots[i].Strike();
            (seen, anew) = (shot, true);
        }
        shot.Show(time, anew);
        if (time >= BuildsNextAfter && number + 1 < shots.Length) shots[number + 1].Build();
        if (IsPlaying) Speak(shot, time);
    }

    void Speak(FilmShot shot, float time)
    {
        if (Narrator.Clip == shot.Words || time < shot.Speaks) return;
        Narrator.Clip = shot.Words;
        Narrator.Play();
        if (time - shot.Speaks > .1f) Narrator.Position = time - shot.Speaks;
    }

    /// <summary>The shot of a moment, and the second within it. The last picture stays.</summary>
    (int Number, float Time) Find(float time)
    {
        int number = 0;
        for (; number < shots.Length - 1 && time >= shots[number].Length; number++) time -= shots[number].Length;
        return (number, time);
    }
}
