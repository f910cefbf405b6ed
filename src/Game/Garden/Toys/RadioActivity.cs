using System.Numerics;

namespace Pemko.Game.Garden.Toys;

/// <summary>He dances to the radio, which hops down beside him.</summary>
public sealed class RadioActivity : Toy
{
    /// <summary>Over the radio, from his middle.</summary>
    static readonly Vector2 Notes = new(88, -20);

    Effect? notes;
    float radioSize;

    public SceneObject Radio { get; set; } = null!;

    /// <summary>The other side of the table: he dances where he was dropped.</summary>
    public SceneObject LeftSeat { get; set; } = null!;

    public override Status Activity { get; set; } = Status.TableActivity;

    internal override void Answer()
    {
        base.Answer();
        if (Radio.Active) World.Effects.Spawn("music", Radio);
    }

    protected override void OnCreated() => radioSize = Radio.Scale.X;

    protected override SceneObject SeatFor(float side) => side < 0 ? LeftSeat : Seat;

    protected override IEnumerable<string> Ride()
    {
        using var tune = Sounds.Tune(Friend, "Radio_Dance");
        Radio.Active = false;
        notes = World.Effects.Spawn("Radio", Friend.Object, Notes);
        yield return "Toy_Garden/1_Pe_Dance_Put_Your_Hands_To_Roll_Over";
    }

    protected override void Restore()
    {
        World.Effects.Return(notes);
        BringBack(Radio, size: radioSize);
    }
}
