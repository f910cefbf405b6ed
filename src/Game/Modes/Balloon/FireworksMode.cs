using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon;

/// <summary>
/// A night sky: wherever a finger lands a firework bursts, and another one where it lifts. A finger that stays or slides sends more and more. Only lifting
/// fills the bar, so a child can take its time with one finger. <c>FireworksMode.Feel.cs</c> has the sounds and buzzes, <c>FireworksMode.Help.cs</c> the hand.
/// </summary>
public sealed partial class FireworksMode : FunActivity, IPrepares
{
    /// <summary>Seconds between the fireworks of a finger that has just landed, of one that stays (every fifth frame), and of one that slides (every second).</summary>
    const float First = .2f, Staying = 4.5f / 60, Sliding = 1.5f / 60;

    const float Smallest = 1.01f, Largest = 2.01f;

    /// <summary>From the first number of large fireworks in the sky on, fingers that stay or slide send sparks; from the second on, all do.</summary>
    const int Crowded = 12, Full = 30;

    /// <summary>When each finger sends its next one.</summary>
    readonly Dictionary<int, double> next = [];

    /// <summary>Fingers that stay take turns.</summary>
    double nextTurn;

    readonly List<Effect> large = [];

    /// <summary>Fireworks burst here.</summary>
    public SceneObject Sky { get; set; } = null!;

    /// <summary>Turns a chance from 0 to 1 into a place among the fireworks: how often each of them comes.</summary>
    public ValueCurve RandomVar_Curve { get; set; } = null!;

    /// <summary>What a crowded sky gets, in turn.</summary>
    public List<string> Sparks { get; set; } = [];

    /// <summary>The size of the effects as they were drawn, compared with that of the smallest firework.</summary>
    public float Size { get; set; } = 1;

    /// <summary>All fireworks by the names of their effects.</summary>
    List<string> particleArray => field ??= World.Resources.Json<List<string>>("DataFiles/Fireworks") ?? [];

    void IPrepares.Prepare(Preparation ahead)
    {
        foreach (var name in particleArray.Concat(Sparks)) ahead.Effect(name);
    }

    /// <summary>For templates to bind: Pemko may look in again.</summary>
    public void setOutsideLionFlag() => LionSpineAnimationController.Instance?.setSideEntryFlag();

    protected override void OnStarted()
    {
        base.OnStarted();
        BeginHelp();
    }

    protected override void OnCompleted()
    {
        HideHelp();
        Leave();
    }

    protected override void OnFrame()
    {
        if (!InputController.canInput) return;
        foreach (var touch in World.Touches.Now)
            if (touch.IsOn(Object)) Follow(touch);
    }

    void Follow(in Touch touch)
    {
        double now = World.Clock.Now;
        var at = Sky.FromCanvas(World.View.ScreenToCanvas(touch.Pixels));
        if (touch.Phase == TouchPhase.Began)
        {
            next[touch.Id] = now + First;
            MobileParticleCreation(at, FingerDoes.Lands);
        }
        else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) callAutoFireWorks(at);
        else if (now >= next.GetValueOrDefault(touch.Id) && now >= nextTurn)
        {
            float pause = touch.Phase == TouchPhase.Moved ? Sliding : Staying;
            (next[touch.Id], nextTurn) = (now + pause * World.Touches.Now.Count, now + pause);
            MobileParticleCreation(at, FingerDoes.Stays);
        }
    }

    /// <summary>A finger was lifted.</summary>
    void callAutoFireWorks(Vector2 at)
    {
        MobileParticleCreation(at, FingerDoes.Lifts);
        UpdateBarValue();
        CallHelpLater();
    }

    void MobileParticleCreation(Vector2 at, FingerDoes what)
    {
        HideHelp();
        if (IsFull) return;
        large.RemoveAll(effect => !effect.Exists() || effect.IsOver);
        bool isSpark = large.Count >= (what == FingerDoes.Stays ? Crowded : Full);
        var firework = World.Effects.Spawn(isSpark ? World.Random.AnyOf(Sparks) : particleArray[CurveWeightedRandom()], Sky, at);
        firework.Object.Scale = new(Size * World.Random.Between(Smallest, Largest));
        if (!isSpark) large.Add(firework);
        Sound(what);
        vibrateFunction(what);
        if (Fill + barMargin >= Whole) UpdateBarValue();
    }

    int CurveWeightedRandom()
    {
        int place = (int)MathF.Round(RandomVar_Curve.At(World.Random.NextSingle()));
        return Math.Clamp(place, 0, particleArray.Count - 1);
    }

    enum FingerDoes { Lands, Stays, Lifts }
}
