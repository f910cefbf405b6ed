using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Feeding;

/// <summary>A friend at the table: eats with relish, is glad, and refuses what isn't good, each in a way of its own.</summary>
public sealed class Eater : Component
{
    const int ShortIdles = 5;

    const string Eating = "Eat_Healthy_Food", Relishing = "Eat_Yummy", Tasting = "Eat_Unhealthy_Food";

    Performance performance = null!;
    int idleAnimIndex, correctAnimIndex, wrongAnimIndex;
    string refusal = "";

    /// <summary>The chair with the friend on it, and what belongs to them on the table.</summary>
    public SceneObject Seat { get; set; } = null!;
    public SceneObject Content { get; set; } = null!;

    public string First { get; set; } = "Idle";

    /// <summary>What comes in between when it has been waiting for a while.</summary>
    public List<string> Waits { get; set; } = [];
    public List<string> Cheers { get; set; } = [];
    public List<string> Refusals { get; set; } = [];

    /// <summary>It ends a refusal before it begins the next one.</summary>
    public bool RefusesCalmly { get; set; }

    /// <summary>Either of them goes with the greatest joy.</summary>
    public List<SoundClip> Joys { get; set; } = [];
    public SoundClip? Hello { get; set; }
    public SoundClip? Yumm { get; set; }
    public SoundClip? Delicious_Lick { get; set; }
    public SoundClip? Bleh { get; set; }
    public SoundClip? NoNo { get; set; }

    SoundSource Voice => Object.Need<SoundSource>();

    Skeleton Skeleton => Object.Need<Skeleton>();

    bool IsRefusing => refusal != "" && Skeleton.Current == refusal;

    protected override void OnCreated()
    {
        performance = new(Skeleton, Wait);
        Skeleton.Voice = Voice;
        Skeleton.Started += CallOut;
        Skeleton.Happened += OnEvent;
    }

    internal void SitDown() => performance.Begin([First]);

    internal void Eat() => performance.Begin([Eating, Relishing, Next(Cheers, ref correctAnimIndex)]);

    internal void Refuse()
    {
        if (RefusesCalmly && IsRefusing) return;
        refusal = Next(Refusals, ref wrongAnimIndex);
        performance.Begin(RefuseOnce());
    }

    IEnumerable<string> RefuseOnce()
    {
        if (refusal != Tasting) Say(NoNo);
        yield return refusal;
        refusal = "";
    }

    IEnumerable<string> Wait()
    {
        for (int i = 0; i < ShortIdles; i++) yield return "Idle";
        yield return "Idle_EB";
        yield return Next(Waits, ref idleAnimIndex);
    }

    void CallOut(string animation)
    {
        if (animation.EndsWith("_Yeahh", StringComparison.Ordinal)) Say(Joys[World.Random.Next(Joys.Count)]);
        else if (animation.EndsWith("_Happy_HI", StringComparison.Ordinal)) Say(Hello);
    }

    /// <summary>The bite, the lick and the shudder each have their moment.</summary>
    void OnEvent(string name)
    {
        if (name != "Play_Audio") return;
        Say(Skeleton.Current switch { Eating => Yumm, Relishing => Delicious_Lick, Tasting => Bleh, _ => null });
    }

    void Say(SoundClip? clip)
    {
        if (clip == null) return;
        Voice.Stop();
        Voice.PlayOneShot(clip);
    }

    static string Next(List<string> animations, ref int index) => animations[index++ % animations.Count];
}
