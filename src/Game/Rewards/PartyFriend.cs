using System.Numerics;
using Pemko.Engine.Resources.Templates;
using Pemko.Game.Characters;

namespace Pemko.Game.Rewards;

/// <summary>A friend at the party. It greets a child who taps it, twice; the third time it says goodbye and goes.</summary>
public sealed class PartyFriend : Component, IChecked
{
    const int Goodbyes = 3;

    /// <summary>A greeting isn't cut short by the next tap.</summary>
    const float GreetingSeconds = 1.5f;

    Performance performance = null!;
    Vector2 here;
    double greeted = -GreetingSeconds;
    int taps;

    /// <summary>Where it stands before it comes and after it has gone, seen from its place.</summary>
    public Vector2 Away { get; set; }

    /// <summary>How long it takes to come and to go.</summary>
    public float ComeSeconds { get; set; } = .4f;
    public float GoSeconds { get; set; } = .5f;

    /// <summary>Animations: when it comes, while nothing happens, for a greeting, for the second one where that differs, and before it goes.</summary>
    public List<string> Opening { get; set; } = [];
    public List<string> Waiting { get; set; } = [];
    public List<string> Greeting { get; set; } = [];
    public List<string> GreetingAgain { get; set; } = [];
    public List<string> Farewell { get; set; } = [];

    public SoundClip? First { get; set; }
    public SoundClip? Second { get; set; }
    public SoundClip? Bye { get; set; }

    /// <summary>It whizzes off. A noise of the party, so that it makes room for the goodbye.</summary>
    public SoundClip? characterOut { get; set; }

    /// <summary>The child tapped it.</summary>
    public event Action? Tapped;

    public bool HasLeft => taps >= Goodbyes;
    public bool IsHere => Skeleton.Enabled && !HasLeft;

    Skeleton Skeleton => Object.Need<Skeleton>();
    SoundSource Mouth => Object.Need<SoundSource>();

    public void Come()
    {
        if (HasLeft) return;
        Skeleton.Enabled = true;
        Object.AnimateAnchoredPosition(here, ComeSeconds).Ease(Ease.BackOut);
        performance.Begin(Opening);
    }

    public void Greet()
    {
        if (!IsHere || World.Clock.Now < greeted + GreetingSeconds) return;
        greeted = World.Clock.Now;
        Tapped?.Invoke();
        if (taps + 1 == Goodbyes)
        {
            Leave();
            return;
        }
        Mouth.PlayOneShot(++taps == 1 ? First : Second);
        var greeting = taps > 1 && GreetingAgain.Count > 0 ? GreetingAgain : Greeting;
        if (greeting.Count > 0) performance.Begin(greeting);
    }

    /// <summary>Waves and goes.</summary>
    public void Leave()
    {
        taps = Goodbyes;
        Mouth.PlayOneShot(Bye);
        performance.Begin(Farewell);
        Object.AnimateAnchoredPosition(here + Away, GoSeconds).Delay(1).Ease(Ease.BackIn)
            .OnStart(() => Object.GetInParents<PartyScreen>()?.Source.PlayOneShot(characterOut)).OnComplete(() => Skeleton.Enabled = false);
    }

    protected override void OnCreated()
    {
        performance = new(Skeleton, () => Waiting);
        Skeleton.Voice = Mouth;
    }

    protected override void OnStarted()
    {
        here = Object.AnchoredPosition;
        Object.AnchoredPosition += Away;
        Skeleton.Enabled = false;
    }

    IEnumerable<string> IChecked.FindFaults() =>
        from animation in Opening.Concat(Waiting).Concat(Greeting).Concat(GreetingAgain).Concat(Farewell) where !Skeleton.Has(animation) select $"{Skeleton.Rig} can't do \"{animation}\"";
}
