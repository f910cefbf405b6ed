/*
 * Ride fills the balloons, and a moment of the pin clip pops the first. He then idles until the
 * last is gone, when Emptied leads through LeapSoon to GoOn, which cuts his clip short so that he
 * can leap off. Restore takes back the calls and the handler however the ride ends.
 */
namespace Pemko.Game.Garden.Toys;

/// <summary>He pops the first balloon with a pin and then points at the others, which are for the child. Who waits too long sees them pop by themselves.</summary>
public sealed class BallonActivity : Toy
{
    const float UntilLaugh = 2.5f, Patience = 10;

    static readonly string[] waiting =
        ["Toy_Garden/Pop balloons/Pe_Popping_Pointing_Idle", "Toy_Garden/Pop balloons/Pe_Popping_Pointing_To_Idle", "Idle", "Idle_EB", "Idle_New"];

    bool isBegun;

    public Balloons Balloons { get; set; } = null!;

    public override Status Activity { get; set; } = Status.BallonActivity;

    protected override IEnumerable<string> Ride()
    {
        Balloons.Fill();
        yield return "Toy_Garden/Pe_Hanging_R";
        yield return "Toy_Garden/Pop balloons/Pe_Look_To_Balloon";
        CallAfter(UntilLaugh, Laugh);
        Balloons.Emptied += LeapSoon;
        yield return "Toy_Garden/Pop balloons/Pe_Pinout_&_Pop_Balloon";
        // The pending GoOn keeps him waiting through the second after the last pop. Patience is
        // checked only between clips, so the rest may pop somewhat later than 10 seconds.
        for (int i = 0; Balloons.AreLeft || IsCallPending(GoOn); i++)
        {
            if (World.Clock.Now - Balloons.LastPop >= Patience) Balloons.PopRest();
            yield return waiting[i % waiting.Length];
        }
        Friend.Say("Hehehehehe _Balloon_pop");
        // The way is given, so Zuli too leaps to the left: by 100 with the default offset.
        yield return JumpOff("Toy_Garden/Happy_Jumping", .3f, -characterActivityOffSet);
    }

    protected internal override void OnMoment(string name)
    {
        base.OnMoment(name);
        if (name != "Pin power touch Object") return;
        isBegun = true;
        Balloons.Pop(Balloons.First);
    }

    protected override void Restore()
    {
        CancelCall(Laugh);
        CancelCall(GoOn);
        Balloons.Emptied -= LeapSoon;
        // LeapSoon is removed first, so popping the rest cannot plan a GoOn for a ride that is
        // over.
        if (isBegun) Balloons.PopRest();
        isBegun = false;
    }

    void LeapSoon() => CallAfter(1, GoOn);

    void Laugh() => Friend.Say("Wobble toy Pemko Laugh");
}
