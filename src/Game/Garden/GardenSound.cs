namespace Pemko.Game.Garden;

/// <summary>A row of the table "GardenSounds": what a friend says, in his own way or hers, or what is heard in the garden. Of several clips one is drawn.</summary>
public sealed record GardenSound(string[]? Pemko = null, string[]? Zuli = null, string[]? Garden = null)
{
    public static GardenSound Parse(string clip) => new(Garden: [clip]);
}
