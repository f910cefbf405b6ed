using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>
/// The parlour. One step follows the other when the child rings the bell, which comes as soon as something was done; until then it may add and change as
/// often as it likes. What happens in a step is the step's own (<see cref="IceCreamStep"/>).
/// </summary>
public sealed class Mode40_Content : LiveInstance<Mode40_Content>
{
    const float BellSeconds = .6f, PanelSeconds = .6f;

    int shownAnimations;

    public IceCreamFriend Pemko { get; set; } = null!;
    public Bell btnBell { get; set; } = null!;

    /// <summary>The ice cream, from the wafer to the cherry, and what gives way when something lands on it.</summary>
    public SceneObject ConeContainer { get; set; } = null!;
    public SceneObject Top { get; set; } = null!;

    /// <summary>In the order of <see cref="IceCreamModeSteps"/>.</summary>
    public List<IceCreamStep> Steps { get; set; } = [];

    public SoundClip? Magic { get; set; }

    public IceCreamModeSteps currentStep { get; private set; }

    /// <summary>Within a step: 1 at its beginning, 2 when the bell has come or the spoon is full, 3 when the scoop is on the cone.</summary>
    public int subStepCount { get; internal set; }

    /// <summary>What was done in this step.</summary>
    public int correctPlacedCount { get; private set; }

    /// <summary>Each step has a hint of its own, some have two.</summary>
    internal string HelpStep => (int)currentStep + (subStepCount == 2 && HasTwoHints ? "_1" : "");

    bool HasTwoHints => currentStep is IceCreamModeSteps.Cone or IceCreamModeSteps.IceCream;

    internal IceCreamStep Step => Steps[(int)currentStep - 1];

    static ActivityView Host => ActivityView.Instance!;

    internal void Open() => StartRoutine(SetupPemkoEntry());

    /// <summary>A thing was brought to the ice cream; the board rests until it has done its work.</summary>
    internal IEnumerator<Wait> Use(SceneObject thing)
    {
        yield return Wait.For(Step.StartRoutine(Step.Use(thing)));
        Complete();
    }

    /// <summary>Something was done: Pemko likes it, and the bell comes.</summary>
    internal void Complete()
    {
        if (currentStep == IceCreamModeSteps.Eating) return;
        if (!btnBell.IsThere)
        {
            if (currentStep != IceCreamModeSteps.IceCream) subStepCount++;        // there the spoon counts
            btnBell.Come();
        }
        Ask(btnBell.Area);
    }

    /// <summary>Not every touch is praised: the first one of a step, then every third.</summary>
    internal void Praise()
    {
        if (correctPlacedCount++ % 3 == 0) Pemko.Like(Step.Praises);
    }

    /// <summary>All that is soft gives way, and comes back.</summary>
    internal void Wobble(float strength = 1)
    {
        Top.KillAnimations();
        Top.Scale = new(1 + .12f * strength, 1 - .16f * strength);
        Top.AnimateScale(1, .8f).Ease(Ease.ElasticOut);
    }

    internal void Sparkle(SceneObject on)
    {
        World.Effects.Spawn("butterColorStars1", on);
        Host.Play(Magic);
    }

    /// <summary>What the hint hand shows next.</summary>
    internal void Ask(SceneObject start, SceneObject? end = null) => Host.AskOnly(start, end);

    public void OnBellButtonClick()
    {
        if (btnBell.IsThere && Host.AcceptsTouch) StartRoutine(GoOn());
    }

    /// <summary>For templates to bind: Pemko does the next of all that he can do, and after it this, if anything is named.</summary>
    public void OnTempSpineButtonClick(string then) =>
        Pemko.Perform(Pemko.Skeleton.Names.Skip(shownAnimations++).Take(1).Append(then).Where(name => name != ""));

    IEnumerator<Wait> SetupPemkoEntry()
    {
        using (InputController.Instance.Hold()) yield return Wait.For(Pemko.StartRoutine(Pemko.ComeIn()));
        Host.Header.Repeat();
        Pemko.Speak("Lets make ice cream");
        Begin(IceCreamModeSteps.Cone);
    }

    IEnumerator<Wait> GoOn()
    {
        Host.DisableHelp();
        using (InputController.Instance.Hold())
        {
            btnBell.Ring();
            yield return Wait.Seconds(BellSeconds);
            Step.Close();
            yield return Wait.Seconds(PanelSeconds);
            Begin(currentStep + 1);
        }
    }

    void Begin(IceCreamModeSteps step)
    {
        (currentStep, subStepCount, correctPlacedCount) = (step, 1, 0);
        Pemko.Begin(Step);
        Step.Open();
    }
}
