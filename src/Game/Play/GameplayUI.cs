using Pemko.Game.Characters;
using Pemko.Game.ModeHost;
using Pemko.Game.Outreach.Review;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>
/// The frame around the activities and rewards: the landscape behind them, Next and Close before them, and the way from one to the next. Here are its parts
/// and what screens of play ask of it; each part has its own file.
/// </summary>
public sealed partial class GameplayUI : LiveInstance<GameplayUI>
{
    /// <summary>Seconds of confetti until the child may go on.</summary>
    const float BeforeNext = 1.5f;

    /// <summary>Holds the screens of play, above the landscape.</summary>
    public SceneObject Screens { get; set; } = null!;

    /// <summary>Pemko and the controls, above the screens.</summary>
    public SceneObject Front { get; set; } = null!;

    public GamePlayBackground gamePlayBackground { get; set; } = null!;

    /// <summary>Says the instruction again.</summary>
    public SceneObject btn_audio { get; set; } = null!;

    /// <summary>Whether there is an instruction to say again. Its button grows in and shrinks away.</summary>
    public bool HasReplay
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            btn_audio.KillAnimations();
            btn_audio.Active = true;
            btn_audio.AnimateScale(value ? 1 : 0, value ? .3f : .2f).Ease(value ? Ease.BackOut : Ease.BackIn).OnComplete(() => btn_audio.Active = value);
        }
    }

    /// <summary>Seconds from the last right answer until Next presses itself.</summary>
    public float nextIdledelay { get; set; } = 8;

    /// <summary>Pemko stands beside the screens of play. Off while a show needs the place.</summary>
    public bool IsLionInGameplayBoard { get; set; } = true;

    public GamePlayClose closegameplay { get; set; } = null!;

    public GameplayControls Controls => Object.Need<GameplayControls>();
    public Change Change => Object.Need<Change>();
    public Transition Transition => Object.Need<Transition>();
    public LeavePlay Leave => Object.Need<LeavePlay>();
    public NextMode NextMode => Object.Need<NextMode>();
    public RewardCycle Cycle => Object.Need<RewardCycle>();

    /// <summary>The activity or reward that is open.</summary>
    internal SceneObject? Screen => Screens.Children.LastOrDefault(s => !s.IsDestroyed);

    /// <summary>Play on the home screen.</summary>
    public void StartPlay() => Change.Begin(Transition.EnterPlay());

    /// <summary>Goes on to the next activity or reward.</summary>
    public void NextButtonClick()
    {
        if (Screen.Exists()) Change.Begin(Transition.OnChangeAndMoveBackground());
    }

    /// <summary>
    /// Next presses itself after some seconds, as soon as nothing else is in front and nobody is about to go home. Screens start it as a routine of their
    /// own, so that it ends with them.
    /// </summary>
    public IEnumerator<Wait> NextButtonClickAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.Until(() => InputController.canInput && !Leave.IsBegun && Screen.Exists() && StackManager.Instance.PeekScreen() == Screen);
        NextButtonClick();
    }

    /// <summary>All right answers of the activity are found.</summary>
    public void ActivityCompleted(int modeid)
    {
        Cycle.CompletedActivityCount++;
        Reviews.CountActivity();
        HasReplay = false;
        if (ModeTable.Of(modeid).Has(ModeTraits.CelebratesItself)) return;
        CallAfter(BeforeNext, OfferNext);
        if (ModeTable.Of(modeid).HidesPemko) return;
        DisableNextbutton();        // it may have been there from the beginning; for a moment all eyes are on him
        LionSpineAnimationController.Instance?.HappyJump(true);
    }

    /// <summary>Whoever is on the way to somewhere else needs no Next any more.</summary>
    internal void OfferNext()
    {
        if (!Change.IsUnderWay && Screen.Exists()) EnableNextbutton();
    }

    /// <summary>Shows the landscape, Pemko and the controls, or takes them away.</summary>
    internal void Show(bool shown) => Front.Active = gamePlayBackground.Object.Active = shown;

    internal void ShowPemko(bool shown)
    {
        if (GameUIController.Instance.LionCanvas is { } canvas) canvas.Enabled = shown;
    }

    public void EnableLionCanvas() => ShowPemko(true);

    public void DisableLionCanvas()
    {
        LionSpineAnimationController.Instance?.resetPosforBalloonPop(true);
        ShowPemko(false);
    }

    public void EnableNextbutton() => Controls.EnableNextbutton();

    public void DisableNextbutton() => Controls.DisableNextbutton();

    /// <summary>The way home is being taken: nothing else may be picked up.</summary>
    public bool IsClickedOnCloseButton() => closegameplay.IsSliderCall;
}
