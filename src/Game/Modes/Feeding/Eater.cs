using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Feeding;

/// <summary>A friend at the table, who eats with relish.</summary>
public sealed class Eater : Companion
{
    const string Eating = "Eat_Healthy_Food", Relishing = "Eat_Yummy", Tasting = "Eat_Unhealthy_Food";

    /// <summary>The chair with the friend on it, and what belongs to them on the table.</summary>
    public SceneObject Seat { get; set; } = null!;
    public SceneObject Content { get; set; } = null!;

    public SoundClip? Yumm { get; set; }
    public SoundClip? Delicious_Lick { get; set; }
    public SoundClip? Bleh { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Skeleton.Happened += OnEvent;
    }

    internal void Eat() => Perform(Eating, Relishing, NextCheer());

    /// <summary>The bite, the lick and the shudder each have their moment.</summary>
    void OnEvent(string name)
    {
        if (name == "Play_Audio") Say(Skeleton.Current switch { Eating => Yumm, Relishing => Delicious_Lick, Tasting => Bleh, _ => null });
    }
}
