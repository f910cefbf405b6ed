using Pemko.Game.DragDrop;
using Pemko.Game.Family;

namespace Pemko.Game.ModeHost;

/// <summary>
/// The hand that shows how an open question is answered. A touch on a piece hides it, and what the child does decides when it comes again.
///
/// Who waits sees it after the time that the row of the mode gives. Who tries in vain sees it as long after the first try since the last right answer: further
/// ones don't put that off. Who only taps pieces before anything was answered sees it soon, and may not have known that they want to be moved. Who counts with a
/// finger isn't told the number.
///
/// Boards with a hand of their own (<see cref="Demonstration"/>, the shop) ask here how long a child may try.
/// </summary>
public sealed partial class ActivityView
{
    const float TapperHelp = 4, LeastHelp = .6f, Patience = 20;

    /// <summary>Who counts with a finger touches the next picture sooner.</summary>
    const float CountPause = 8;

    /// <summary>The question that the child tried last.</summary>
    HelpObjectDetails? tried;

    /// <summary>The first tap since the hand was shown, and the first try since the last right answer.</summary>
    double? tappedSince, triedSince;

    /// <summary>Until then a tap may belong to the counting.</summary>
    double countsUntil;

    /// <summary>The hint hand.</summary>
    public HandAnimation HandObj { get; set; } = null!;

    /// <summary>The child has given a piece another place, so it knows that they can be moved.</summary>
    internal bool HasPlaced { get; set; }

    string HelpKey => "ModeHelp_" + Row.Id;

    /// <summary>"0": the child doesn't know the mode yet; else "1", or the steps that it knows.</summary>
    string Known => MultiUserController.Instance.Recall(HelpKey) ?? "0";

    /// <summary>The child knows the mode, or the step of it that goes on.</summary>
    public bool WasHelped => Mode?.HelpStep is { } step ? Known.Split(',').Contains(step) : Known != "0";

    /// <summary>The child touched something: the hint is over, and comes later from now on.</summary>
    public void DisableHelp()
    {
        HideHints();
        MarkHelped();
        callMotivationSoundifidle();
    }

    /// <summary>Something else wants the child's eyes: the hand goes, and comes later.</summary>
    public void PutOffHint()
    {
        bool isDemonstrated = Mode?.Demonstration is { IsArmed: true };
        HideHints();
        ArmHint();
        if (isDemonstrated) Mode!.Demonstration!.Arm();
    }

    /// <summary>Shows the hand after a while, if the family wants hints.</summary>
    /// <param name="first">The board has just appeared.</param>
    public void ArmHint(bool first = false)
    {
        CancelCall(GameplayModeHelp);
        bool isShownToNew = first && !WasHelped && Row.Has(ModeTraits.ShownToNew);
        if (!FamilySwitch.Hints.IsOn && !isShownToNew || IsLevelCompleted || Row.Has(ModeTraits.NoHint) || helpObjectDetailsList.Count == 0) return;
        CallAfter(Row.HintWait(!first || WasHelped, helpObjectDetailsList[0].isTapHelp), GameplayModeHelp);
    }

    /// <summary>The child tapped a piece that wants to be moved. Once something was answered, that is a try like others.</summary>
    internal void ArmHintAfterTap(SceneObject piece)
    {
        double now = World.Clock.Now;
        if (now < countsUntil)
        {
            ArmHint();
            return;
        }
        ArmHintAfterTry(piece);
        if (Model.CorrectCount == 0 && !HasPlaced) HastenHint(piece, (tappedSince ??= now) + TapperHelp - now);
    }

    /// <summary>The child took a piece somewhere, and nothing came of it.</summary>
    internal void ArmHintAfterTry(SceneObject piece)
    {
        ArmHint();
        HastenHint(piece, WaitAfterTry());
    }

    /// <summary>The child counts and wants no answer yet, even if its finger misses a picture now and then.</summary>
    internal void ArmHintAfterCount()
    {
        countsUntil = World.Clock.Now + CountPause;
        ArmHint();
    }

    /// <summary>The child has just tried in vain: this many seconds later it is shown the way. Not above 0: its time is over.</summary>
    internal double WaitAfterTry()
    {
        double now = World.Clock.Now;
        return (triedSince ??= now) + Math.Min(Row.HintLater, Patience) - now;
    }

    /// <summary>Something was right: tries count anew.</summary>
    internal void ForgetTries() => triedSince = null;

    void HastenHint(SceneObject piece, double after)
    {
        if (!IsCallPending(GameplayModeHelp)) return;
        tried = FindQuestion(piece);
        CallAnew((float)Math.Max(LeastHelp, after), GameplayModeHelp);
    }

    /// <summary>Shows the hand for the first open question, or for the piece that the child tried.</summary>
    public void GameplayModeHelp()
    {
        if (Model.isDragObject || helpObjectDetailsList.Count == 0) return;
        var question = tried != null && helpObjectDetailsList.Contains(tried) ? tried : helpObjectDetailsList[0];
        (tried, tappedSince) = (null, null);
        HandObj.Show(question);
        Mode?.OnHintShown(question);
    }

    internal void HideHints()
    {
        CancelCall(GameplayModeHelp);
        Mode?.OnHintHidden();
        Mode?.Demonstration?.Hide();
        HandObj.Object.Active = false;
    }

    /// <summary>The child knows it from now on, so hints come later.</summary>
    public void MarkHelped()
    {
        if (WasHelped) return;
        MultiUserController.Instance.Remember(HelpKey, Mode?.HelpStep is { } step ? $"{Known},{step}" : "1");
    }
}
