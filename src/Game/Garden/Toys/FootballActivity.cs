namespace Pemko.Game.Garden.Toys;

/// <summary>Three bounces and a kick. His clip brings the ball, so the one on the grass is away meanwhile.</summary>
public sealed class FootballActivity : Toy
{
    int touches;

    public SceneObject Ball { get; set; } = null!;
    public SceneObject Shadow { get; set; } = null!;

    public override Status Activity { get; set; } = Status.FootBallActivity;

    protected override IEnumerable<string> Ride()
    {
        touches = 0;
        Ball.Active = Shadow.Active = false;
        yield return "Toy_Garden/Pe_Football_Kick";
        yield return JumpOff("Toy_Garden/Happy_Jumping", .3f, 200 - 3 * characterActivityOffSet);
    }

    protected internal override void OnMoment(string name)
    {
        if (name == "Play_Audio") Friend.Say(++touches % 4 == 0 ? "Ball_Kick" : "Ball_Bounce");
        else base.OnMoment(name);
    }

    protected override void Restore()
    {
        Shadow.Active = true;
        BringBack(Ball, "TransitionParticle_FootBall");
    }
}
