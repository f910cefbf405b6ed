using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>
/// What the rooms of family and friends share. Pemko comes in and introduces who lives there; then life goes on quietly, and from time to time somebody does
/// something. A child who taps one of them ends what is going on, and it goes on a little later.
/// </summary>
public abstract class SideRoom : Component
{
    /// <summary>Seconds without anything until somebody does something, and what is added to them after an answer and after a touch.</summary>
    const float Quiet = 10, AfterAnswer = 1, AfterTouch = 3;
    const float BarTime = 1;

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

    /// <summary>Seconds that are added after the introduction, after one of Pemko's memories, and after whatever they have done by themselves.</summary>
    protected abstract (float Introduction, float Memory, float Show) Pauses { get; }

    /// <summary>They are being introduced, or dance: no thing in the room draws them away from that.</summary>
    protected bool IsAbsorbed { get; set; }

    IEnumerable<Roommate> Residents => Object.GetInChildren<Roommate>();

    /// <summary>He sets out for this room.</summary>
    internal virtual void Expect() { }

    internal void Arrive()
    {
        Bar.AnimateAnchoredY(0, BarTime);
        StartRoutine(Welcome());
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
        var tapped = character.Need<Roommate>();
        tapped.Answer();
        StartRoutine(Live(AfterAnswer, tapped));
    }

    /// <summary>Pemko was touched while he stands here.</summary>
    internal void Interrupt()
    {
        Stop();
        StartRoutine(Live(AfterTouch));
    }

    /// <summary>The child looks at one of the things: everybody leaves it in peace for this long, and Pemko may remember something.</summary>
    internal void Look(float seconds, string memory)
    {
        if (IsAbsorbed || Pemko.Room != Room) return;
        Stop();
        if (memory != "") Pemko.Perform(memory);
        StartRoutine(memory == "" ? Live(seconds) : Live(Pauses.Memory, Pemko));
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
        IsAbsorbed = false;
        foreach (var one in Residents) one.Settle();
        Pemko.Settle();
    }

    /// <summary>For this many seconds more than usual nobody does anything by himself.</summary>
    protected void Rest(float more) => quietUntil = World.Clock.Now + Quiet + more;

    IEnumerator<Wait> Welcome()
    {
        IsAbsorbed = true;
        yield return Then(Introduce());
        IsAbsorbed = false;
        yield return Then(Live(Pauses.Introduction));
    }

    /// <param name="speaker">Whoever ends what he is saying first.</param>
    IEnumerator<Wait> Live(float pause, Roommate? speaker = null)
    {
        if (speaker != null) yield return Wait.Until(() => speaker.IsFree);
        while (true)
        {
            Rest(pause);
            yield return Wait.Until(() => World.Clock.Now >= quietUntil);
            yield return Then(Entertain());
            pause = Pauses.Show;
        }
    }
}
