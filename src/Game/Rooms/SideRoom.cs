using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>
/// What the rooms of family and friends share. Pemko comes in and introduces who lives there; then life goes on quietly, and from time to time somebody does
/// something. A child who taps one of them ends what is going on, and it goes on a little later.
/// </summary>
public abstract class SideRoom : Component
{
    /// <summary>Seconds without anything until somebody does something.</summary>
    const float Quiet = 10, BarTime = 1;

    double quietUntil;

    /// <summary>Its middle in the strip of the rooms.</summary>
    public float Centre { get; set; }

    /// <summary>Where Pemko stops, seen from there.</summary>
    public float PemkoStands { get; set; }

    /// <summary>The middle between all of them, seen from there.</summary>
    public float CompanyStands { get; set; }

    public PemkoRoomCharacterAnimations Pemko { get; set; } = null!;

    /// <summary>The buttons that lead on. They come up when he is there.</summary>
    public SceneObject Bar { get; set; } = null!;

    internal abstract PresentRoom Room { get; }

    /// <summary>He is being introduced or introduces somebody.</summary>
    protected bool Introduces { get; private set; }

    IEnumerable<Roommate> Residents => Object.GetInChildren<Roommate>();

    /// <summary>He sets out for this room.</summary>
    internal virtual void Expect() { }

    internal void Arrive()
    {
        Bar.AnimateAnchoredY(0, BarTime);
        StartRoutine(Live(introduces: true));
    }

    internal virtual void Leave()
    {
        Stop();
        Bar.AnimateAnchoredY(-Bar.Size.Y, BarTime);
    }

    /// <summary>Somebody here was tapped.</summary>
    public void OnChacterButtonClick(SceneObject character)
    {
        if (!InputController.canInput || Pemko.Room != Room) return;
        Stop();
        character.Need<Roommate>().Answer();
        StartRoutine(Live(introduces: false));
    }

    /// <summary>Pemko was touched while he stands here.</summary>
    internal void Interrupt()
    {
        if (!Introduces && Pemko.IsFree) return;
        Stop();
        StartRoutine(Live(introduces: false));
    }

    /// <summary>The child looks at one of the things: everybody leaves it in peace for a while, and Pemko may remember something.</summary>
    internal void Look(string memory)
    {
        Rest();
        if (memory == "" || Introduces || Pemko.Room != Room) return;
        Stop();
        Pemko.Perform(memory);
        StartRoutine(Live(introduces: false));
    }

    protected abstract IEnumerator<Wait> Introduce();

    /// <summary>Somebody does something by himself.</summary>
    protected abstract IEnumerator<Wait> Entertain();

    /// <summary>Pemko says something, and the one he speaks of answers; it goes on when he has finished.</summary>
    /// <param name="ahead">Seconds by which the answer begins before his words.</param>
    protected IEnumerator<Wait> Tell(string line, Roommate? of = null, string answer = "", float ahead = 0)
    {
        of?.Perform(answer);
        if (ahead > 0) yield return Wait.Seconds(ahead);
        Pemko.Perform(line);
        yield return Wait.Until(() => Pemko.IsFree);
    }

    protected Wait Then(IEnumerator<Wait> steps) => Wait.For(StartRoutine(steps));

    protected virtual void Stop()
    {
        StopRoutines();
        Introduces = false;
        foreach (var one in Residents) one.Settle();
        Pemko.Settle();
    }

    IEnumerator<Wait> Live(bool introduces)
    {
        Introduces = introduces;
        if (introduces) yield return Then(Introduce());
        Introduces = false;
        while (true)
        {
            Rest();
            yield return Wait.Until(() => World.Clock.Now >= quietUntil);
            yield return Then(Entertain());
        }
    }

    void Rest() => quietUntil = World.Clock.Now + Quiet;
}
