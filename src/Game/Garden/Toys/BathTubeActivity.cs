/*
 * Ride keeps him scooping for several loops of one clip, and moments within his clips call Throw,
 * which sends out a pair of balls and stirs those in the tub. Each pair flies on a state machine
 * of its own, so it can move while the tub's machine plays the rolling.
 */
using Pemko.Engine.StateMachines;

namespace Pemko.Game.Garden.Toys;

/// <summary>A tub full of balls: he scoops them out with both hands.</summary>
public sealed class BathTubeActivity : Toy
{
    const int Scoops = 3;

    /// <summary>He throws the balls in pairs, which take turns.</summary>
    static readonly string[] pairs = ["balloonThrow", "balloonThrow 1"];

    StateMachine[] flying = [];
    int scooped, thrown;

    public override Status Activity { get; set; } = Status.BathTubActivity;

    /// <summary>The others roll about in the tub.</summary>
    StateMachine Rolling => field ??= Object.Need<StateMachine>();

    protected override IEnumerable<string> Ride()
    {
        Rolling.Play("BallsMovingInside");
        Friend.Say("Pe_Bath_Tube_1time");
        yield return "Toy_Garden/Pe_Hanging_R";
        yield return "Toy_Garden/Pe_Bath_Tube";
        do
        {
            scooped++;
            yield return "Toy_Garden/Pe_Bath_Tube_Loop";
        }
        while (scooped < Scoops);
        scooped = 0;
        // One throw for each pair, so both fly as he leaps, whichever is next in turn.
        foreach (var _ in pairs) Throw();
        yield return JumpOff("Toy_Garden/Pe_Trampoline_3Jump_To_Idle", .2f);
    }

    protected internal override void OnMoment(string name)
    {
        // This moment speaks under another name than its own, so it must not reach the base, which
        // would say the moment's name.
        if (name == "Bath _tub_Ball_Animation2")
        {
            Throw();
            Friend.Say("BathTubActivity");
        }
        else base.OnMoment(name);
    }

    protected override void OnCreated()
    {
        // Rolling is looked up and kept here, before more state machines join the same object.
        string? clips = Rolling.Clips;
        flying = [.. pairs.Select(_ => Object.Add<StateMachine>())];
        foreach (var pair in flying) pair.Clips = clips;
    }

    void Throw()
    {
        // The count runs on from ride to ride: 0, 1, 2 give pairs 0, 1, 0.
        int pair = thrown++ % pairs.Length;
        flying[pair].Play(pairs[pair]);
        Rolling.Play("BallsMovingInside");
    }
}
