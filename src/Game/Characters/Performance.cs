namespace Pemko.Game.Characters;

/// <summary>
/// What a character does, one animation after the other: each begins when the one before has ended. A number is an iterator that names its animations and does
/// in between what belongs to them, so it is read from top to bottom. Whoever begins another number forgets all that this one still had in mind.
/// </summary>
sealed class Performance
{
    readonly Skeleton skeleton;
    readonly Func<IEnumerable<string>>? waiting;
    IEnumerator<string>? number;

    /// <param name="waiting">Comes after the last animation of each number, and must have at least one. None: the character stays as it is.</param>
    public Performance(Skeleton skeleton, Func<IEnumerable<string>>? waiting = null)
    {
        (this.skeleton, this.waiting) = (skeleton, waiting);
        skeleton.Completed += OnCompleted;
    }

    /// <summary>Something comes before the next animation. True: it has begun another number.</summary>
    public Func<bool>? BeforeNext { get; set; }

    public void Begin(IEnumerable<string> animations)
    {
        number?.Dispose();
        number = animations.GetEnumerator();
        GoOn();
    }

    /// <summary>The character leaves in the middle of it.</summary>
    public void End()
    {
        number?.Dispose();
        number = null;
        skeleton.Completed -= OnCompleted;
    }

    void OnCompleted(string finished)
    {
        if (finished == skeleton.Current && BeforeNext?.Invoke() != true) GoOn();
    }

    /// <summary>The next animation begins now, wherever this one is.</summary>
    public void GoOn()
    {
        var now = number!;
        bool isOver = !now.MoveNext();
        if (number != now) return;
        if (!isOver)
        {
            skeleton.Clear();
            skeleton.Play(now.Current);
        }
        else if (waiting != null) Begin(waiting());
    }
}
