using Pemko.Engine.StateMachines;

namespace Pemko.Game.Garden.Toys;

/// <summary>He throws a paper plane, which flies far away.</summary>
public sealed class CarpetActivity : Toy
{
    /// <summary>It lies on the carpet.</summary>
    public SceneObject Plane { get; set; } = null!;

    public override Status Activity { get; set; } = Status.CarpetActivity;

    StateMachine Motions => field ??= Object.Need<StateMachine>();

    protected override IEnumerable<string> Ride()
    {
        yield return "Toy_Garden/Pe_Hanging_R";
        Plane.Active = false;
        yield return "Toy_Garden/Pe_Throw_Plane2";
        yield return JumpOff("Toy_Garden/Happy_Jumping", .3f);
    }

    protected internal override void OnMoment(string name)
    {
        base.OnMoment(name);
        if (name == "Paper_plain_Release") Motions.Play("Fly");
    }

    protected override void Restore()
    {
        Motions.PlayAtOnce("Rest");
        BringBack(Plane, "TransitionParticle_Plane");
    }
}
