namespace Pemko.Game.Garden.Toys;

/// <summary>He sings with the egg, verse by verse, so that both stay in step: the happy song and the waving one take turns.</summary>
public sealed class GardenEggActivity : Toy
{
    sealed record Verse(string Egg, string Friend);

    static readonly Verse[]
        happy =
        [
            new("Garden/Red_Egg_I_am_so_happy_01", "I_am_so_happy_Jingle/Pe_N_I_am_so_happy_01"),
            new("Garden/Red_Egg_I_am_so_happy_02", "I_am_so_happy_Jingle/Pe_N_I_am_so_happy_02"),
            new("Garden/Red_Egg_I_am_so_happy_03", "I_am_so_happy_Jingle/Pe_N_I_am_so_happy_03"),
            new("Garden/Red_Egg_I_am_so_happy_04", "I_am_so_happy_Jingle/Pe_N_I_am_so_happy_04"),
            new("Garden/Red_Egg_I_am_so_happy_05_06", "I_am_so_happy_Jingle/Pe_N_I_am_so_happy_05_06"),
        ],
        wave = [new("Garden/Red_Egg_Wave Wave and say hello", "Wave_Jingle/Pe_N_Wave Wave and say hello")];

    bool isWaveNext, isSinging;

    public GardenEggControl Egg { get; set; } = null!;

    /// <summary>The other side of the egg: he stands where he was dropped.</summary>
    public SceneObject RightSeat { get; set; } = null!;

    public override Status Activity { get; set; } = Status.EggFunActivity;

    protected override SceneObject SeatFor(float side) => side > 0 ? RightSeat : Seat;

    protected override IEnumerable<string> Ride()
    {
        using var quiet = Sounds.Tune(Friend);
        var song = isWaveNext ? wave : happy;
        (isWaveNext, isSinging) = (false, true);
        foreach (var verse in song)
        {
            Egg.Sing(verse.Egg, Friend);
            yield return verse.Friend;
            isWaveNext = song == happy;
        }
        isSinging = false;
    }

    protected override void OnCreated() => isWaveNext = EarlierStarts % 2 == 1;

    protected override void Restore()
    {
        Egg.Rest(isBrokenOff: isSinging);
        isSinging = false;
    }
}
