namespace Pemko.Game.Characters;

/// <summary>A friend who belongs to an activity: it waits in a way of its own, is glad about right answers and refuses wrong ones. What it does stands in the
/// template. <c>Companion.Voice.cs</c> has what is heard of it.</summary>
public partial class Companion : Component
{
    Performance performance = null!;
    int idleAnimIndex, correctAnimIndex, wrongAnimIndex;
    string refusal = "";

    public string First { get; set; } = "Idle";
    public string Idle { get; set; } = "Idle";
    public string LongIdle { get; set; } = "Idle_EB";

    /// <summary>It stands this many times before something else comes in between.</summary>
    public int ShortIdles { get; set; } = 5;

    /// <summary>What comes in between when it has been waiting for a while.</summary>
    public List<string> Waits { get; set; } = [];
    public List<string> Cheers { get; set; } = [];
    public List<string> Refusals { get; set; } = [];

    /// <summary>It ends a refusal before it begins the next one.</summary>
    public bool RefusesCalmly { get; set; }

    /// <summary>It goes on walking until this is off.</summary>
    internal bool IsWalking { get; set; }

    internal Skeleton Skeleton => Object.Need<Skeleton>();

    protected override void OnCreated()
    {
        performance = new(Skeleton, Waiting);
        Skeleton.Voice = this;
        Skeleton.Started += Praise;
    }

    internal void Appear() => performance.Begin([First]);

    internal void Perform(params IEnumerable<string> animations) => performance.Begin(animations);

    internal void PerformAny(params string[] animations) => Perform(World.Random.AnyOf(animations));

    internal void BeGlad() => Perform(NextCheer());

    internal void Refuse()
    {
        if (RefusesCalmly && refusal != "" && Skeleton.Current == refusal) return;
        refusal = Next(Refusals, ref wrongAnimIndex);
        performance.Begin(RefuseOnce());
    }

    /// <summary>Walks until told otherwise.</summary>
    /// <param name="first">How it sets off, if that has an animation of its own.</param>
    /// <param name="then">How it stops, and what it does there.</param>
    internal void Walk(string walk, string? first = null, params string[] then)
    {
        IsWalking = true;
        performance.Begin(Walking());

        IEnumerable<string> Walking()
        {
            if (first != null) yield return first;
            while (IsWalking) yield return walk;
            foreach (var animation in then) yield return animation;
        }
    }

    protected string NextCheer() => Next(Cheers, ref correctAnimIndex);

    IEnumerable<string> RefuseOnce()
    {
        yield return refusal;
        refusal = "";
    }

    /// <summary>What comes after each number, again and again.</summary>
    protected virtual IEnumerable<string> Waiting()
    {
        for (int i = 0; i < ShortIdles; i++) yield return Idle;
        yield return LongIdle;
        yield return Next(Waits, ref idleAnimIndex);
    }

    static string Next(List<string> animations, ref int index) => animations[index++ % animations.Count];
}
