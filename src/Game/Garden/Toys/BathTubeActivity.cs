using Pemko.Engine.StateMachines;

namespace Pemko.Game.Garden.Toys;

/// <summary>A tub full of balls: he scoops them out with both hands.</summary>
public sealed class BathTubeActivity : Toy
{
    const int Scoops = 3;

    int scooped;
    bool isOther;

    public override Status Activity { get; set; } = Status.BathTubActivity;

    /// <summary>Some balls fly, in pairs that take turns, while the others roll about in the tub.</summary>
    StateMachine Flying => field ??= Object.Need<StateMachine>();
    StateMachine Rolling { get; set; } = null!;

    protected override IEnumerable<string> Ride()
    {
        Rolling.Play("BallsMovingInside");
        Friend.Say("Pe_Bath_Tube_1time");
        yield return "Toy_Garden/Pe_Hanging_R";
        yield return "Toy_Garden/Pe_Bath_Tube";
        for (; scooped < Scoops; scooped++) yield return "Toy_Garden/Pe_Bath_Tube_Loop";
        scooped = 0;
        Throw();
        yield return JumpOff("Toy_Garden/Pe_Trampoline_3Jump_To_Idle", .2f);
    }

    protected internal override void OnMoment(string name)
    {
        if (name == "Bath _tub_Ball_Animation2")
        {
            Throw();
            Friend.Say("BathTubActivity");
        }
        else base.OnMoment(name);
    }

    protected override void OnCreated()
    {
        Rolling = Object.Add<StateMachine>();
        Rolling.Clips = Flying.Clips;
    }

    void Throw()
    {
        Flying.Play(isOther ? "balloonThrow 1" : "balloonThrow");
        Rolling.Play("BallsMovingInside");
        isOther = !isOther;
    }
}
