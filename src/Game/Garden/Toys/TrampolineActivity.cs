using Pemko.Engine.StateMachines;

namespace Pemko.Game.Garden.Toys;

/// <summary>He jumps, and the mat gives way under his feet.</summary>
public sealed class TrampolineActivity : Toy
{
    const string Jumps = "Pe_Trampoline_3Jump";
    const int Rounds = 2, Cries = 3;
    const float UntilStill = .4f;

    int springs, cries;

    public override Status Activity { get; set; } = Status.TrampolineActivity;

    StateMachine Mat => field ??= Object.Need<StateMachine>();

    /// <summary>The mat's own moments: two springs take turns. Nobody jumps when a child has tapped it.</summary>
    public void Play_Audio() => Sounds.Play(springs++ % 2 == 0 ? "Trampoline_Jumping1" : "Trampoline_Jumping2", IsActivityFree ? null : Friend);

    protected override IEnumerable<string> Ride()
    {
        yield return "Toy_Garden/Pe_Hanging_R";
        for (int i = 0; i < Rounds; i++)
        {
            Mat.Play(Jumps);
            yield return "Toy_Garden/Pe_Trampoline_3Jump";
        }
        Mat.Play(Jumps);
        CallAfter(UntilStill, Still);
        yield return JumpOff("Toy_Garden/Pe_Trampoline_3Jump_To_Idle", .3f);
    }

    protected internal override void OnMoment(string name)
    {
        if (name == "Play_Audio") Friend.Say($"Trampoline_Jumping_Happy{1 + cries++ % Cries}");
        else base.OnMoment(name);
    }

    protected override void Restore()
    {
        CancelCall(Still);
        cries = 0;
        Still();
    }

    void Still() => Mat.Play("Rest");
}
