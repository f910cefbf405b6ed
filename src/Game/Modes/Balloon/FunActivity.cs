using Pemko.Game.Characters;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon;

/// <summary>
/// Free play between the activities: nothing is asked and nothing is wrong. Whatever the child does fills a bar; when it is full there is confetti, and the next
/// activity comes. There is one at a time, <see cref="LiveInstance{T}.Instance"/>.
/// </summary>
public abstract class FunActivity : LiveInstance<FunActivity>
{
    const float StepSeconds = .1f, UntilNext = 3;

    /// <summary>Sums of parts may end a little below the whole.</summary>
    protected const float Whole = .9999f;

    /// <summary>An empty bar still has its two round ends.</summary>
    const float Ends = 44;

    float width;

    /// <summary>What fills the bar. It lies in the frame of the bar, as wide as it will be at the end.</summary>
    public SceneObject img_bar { get; set; } = null!;

    /// <summary>This many things fill it: between these two, both included.</summary>
    public int LeastSteps { get; set; } = 15;
    public int MostSteps { get; set; } = 17;

    public int CountForBar { get; private set; }

    /// <summary>One step, as a part of the whole.</summary>
    public float barMargin => 1f / CountForBar;

    /// <summary>The bar is full, or will be in a moment.</summary>
    public bool islevelCompleted { get; private set; }

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Fill
    {
        get;
        private set
        {
            field = value;
            img_bar.Active = value > 0;
            img_bar.SizeDelta = img_bar.SizeDelta with { X = Ends + (width - Ends) * value };
        }
    }

    internal bool IsFull => Fill >= Whole;

    protected static GameplayUI? Frame => GameplayUI.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        width = img_bar.SizeDelta.X;
        Fill = 0;
        CountForBar = World.Random.Next(LeastSteps, MostSteps + 1);
    }

    /// <summary>The child may go on whenever it wants, but small hands touch a sky everywhere. Pemko waits outside for the end.</summary>
    protected override void OnStarted()
    {
        Frame?.Controls.IsNextSmall = true;
        Frame?.EnableNextbutton();
        BackgroundMusicController.Instance.startFunMusic();
        LionSpineAnimationController.Instance?.resetPosforBalloonPop(false);
    }

    protected override void OnDisabled()
    {
        Frame?.Controls.IsNextSmall = false;
        base.OnDisabled();
    }

    /// <summary>The child did something: the bar grows by a step.</summary>
    public void UpdateBarValue()
    {
        if (islevelCompleted) return;
        float to = Math.Min(Fill + barMargin, 1);
        img_bar.KillAnimations();
        img_bar.Animate(Fill, to, StepSeconds, fill => Fill = fill);
        if (to < Whole) return;
        islevelCompleted = true;
        if (Frame is { } frame) StartRoutine(frame.FunModeCompleteAnimation(img_bar, Object));
        OnCompleted();
    }

    /// <summary>What is still there has its own end.</summary>
    protected virtual void OnCompleted() { }

    /// <summary>The next activity comes in a moment.</summary>
    protected void Leave()
    {
        if (Frame is { } frame) StartRoutine(frame.NextButtonClickAfter(UntilNext));
    }
}
