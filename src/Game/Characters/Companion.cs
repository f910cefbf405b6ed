namespace Pemko.Game.Characters;

/// <summary>A friend who belongs to an activity: it waits in a way of its own, is glad about right answers and refuses wrong ones. What it does stands in the
/// template.</summary>
public class Companion : Component
{
    const int ShortIdles = 5;

    Performance performance = null!;
    int idleAnimIndex, correctAnimIndex, wrongAnimIndex;
    string refusal = "";

    public string First { get; set; } = "Idle";
    public string Idle { get; set; } = "Idle";
    public string LongIdle { get; set; } = "Idle_EB";

    /// <summary>What comes in between when it has been waiting for a while.</summary>
    public List<string> Waits { get; set; } = [];
    public List<string> Cheers { get; set; } = [];
    public List<string> Refusals { get; set; } = [];

    /// <summary>It ends a refusal before it begins the next one.</summary>
    public bool RefusesCalmly { get; set; }

    /// <summary>Animations that are heard when they begin, and the clip of each. One that is named twice has either clip.</summary>
    public List<string> Heard { get; set; } = [];
    public List<SoundClip> Clips { get; set; } = [];

    internal Skeleton Skeleton => Object.Need<Skeleton>();

    protected SoundSource Voice => Object.Need<SoundSource>();

    protected override void OnCreated()
    {
        performance = new(Skeleton, Wait);
        Skeleton.Voice = Voice;
        Skeleton.Started += CallOut;
    }

    internal void Appear() => performance.Begin([First]);

    internal void Perform(params string[] animations) => performance.Begin(animations);

    internal void Perform(IEnumerable<string> animations) => performance.Begin(animations);

    internal void BeGlad() => Perform(NextCheer());

    internal void Refuse()
    {
        if (RefusesCalmly && refusal != "" && Skeleton.Current == refusal) return;
        refusal = Next(Refusals, ref wrongAnimIndex);
        performance.Begin(RefuseOnce());
    }

    protected string NextCheer() => Next(Cheers, ref correctAnimIndex);

    internal void Say(SoundClip? clip)
    {
        if (clip == null) return;
        Voice.Stop();
        Voice.PlayOneShot(clip);
    }

    IEnumerable<string> RefuseOnce()
    {
        yield return refusal;
        refusal = "";
    }

    /// <summary>What comes after each number, again and again.</summary>
    protected virtual IEnumerable<string> Wait()
    {
        for (int i = 0; i < ShortIdles; i++) yield return Idle;
        yield return LongIdle;
        yield return Next(Waits, ref idleAnimIndex);
    }

    void CallOut(string animation)
    {
        var clips = Clips.Where((_, i) => Heard[i] == animation).ToList();
        if (clips.Count > 0) Say(clips[World.Random.Next(clips.Count)]);
    }

    static string Next(List<string> animations, ref int index) => animations[index++ % animations.Count];
}
