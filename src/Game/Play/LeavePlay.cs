using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>
/// The ways home: Close, the cross that is pushed onto the house (<see cref="GamePlayClose"/>), and the back key pressed twice, for a child hits it once by
/// accident.
/// </summary>
public sealed class LeavePlay : Component
{
    const float NoticeSeconds = 2, TryAgainSeconds = 2, SlideSeconds = .3f, Below = -130, Shown = 58;

    double tried = double.NegativeInfinity;

    /// <summary>Says that a second press leads home.</summary>
    public SceneObject ExitToast { get; set; } = null!;

    /// <summary>
    /// Somebody is about to go home: the back key was pressed once, or the cross is on its way to the house. When that comes to nothing there is time to try
    /// again.
    /// </summary>
    internal bool IsBegun => World.Clock.Now < tried + TryAgainSeconds;

    static GameplayUI Frame => GameplayUI.Instance!;

    /// <summary>The plain button, where a mouse presses it.</summary>
    public void OnCloseButtonClick(SceneObject pressed)
    {
        if (this.AnswerPress(pressed)) GoHome();
    }

    public void ShowExitToast()
    {
        ActivityView.Instance?.PutOffHint();
        ExitToast.KillAnimations();
        ExitToast.Active = true;
        ExitToast.AnchoredPosition = new(0, Below);
        ExitToast.AnimateAnchoredY(Shown, SlideSeconds).Ease(Ease.BackOut);
        CallAfter(NoticeSeconds, HideExitToast);
    }

    public void HideExitToast()
    {
        CancelCall(HideExitToast);
        ExitToast.Active = false;
    }

    /// <summary>The back key, or a close button of a reward.</summary>
    internal void OnBack()
    {
        if (Frame.Change.IsUnderWay) return;
        if (ExitToast.Active || Frame.closegameplay.IsSliderCall || StackManager.Instance.GetPeekScreenName() != "GamePlay") GoHome();
        else ShowExitToast();
    }

    public void GoHome()
    {
        HideExitToast();
        Frame.Change.Begin(Frame.Transition.LeavePlay());
    }

    protected override void OnFrame()
    {
        if (ExitToast.Active || Frame.closegameplay.IsPushed) tried = World.Clock.Now;
    }
}
