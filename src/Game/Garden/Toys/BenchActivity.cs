using System.Numerics;

namespace Pemko.Game.Garden.Toys;

/// <summary>He dozes off, until a feather tickles him.</summary>
public sealed class BenchActivity : Toy
{
    const string Sleep = "Pemko_Zzz";
    static readonly Vector2 AboveHead = new(30, 70);

    Effect? sleep;

    public override Status Activity { get; set; } = Status.BenchActivity;

    protected override IEnumerable<string> Ride()
    {
        yield return "Toy_Garden/Pe_Seat_Idle";
        yield return "Toy_Garden/Pe_Seat_Idle_EB";
        yield return "Toy_Garden/Pe_Seat_Sleep";
        yield return "Toy_Garden/Pe_Seat_Sleep_Feather";
        Restore();
        yield return "Toy_Garden/Pe_Seat_Sleep_Feather_Sneez";
        yield return "Toy_Garden/Pe_Seat_Wondering";
        yield return JumpOff();
    }

    protected internal override void OnMoment(string name)
    {
        base.OnMoment(name);
        if (name == Sleep) sleep ??= World.Effects.Spawn(Sleep, Friend.Object, AboveHead);
    }

    protected override void Restore()
    {
        World.Effects.Return(sleep);
        sleep = null;
    }
}
