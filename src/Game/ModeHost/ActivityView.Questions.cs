using Pemko.Game.DragDrop;
using Pemko.Game.Family;

namespace Pemko.Game.ModeHost;

/// <summary>The open questions, and the hand that shows the first one when a child waits for long.</summary>
public sealed partial class ActivityView
{
    /// <summary>Seconds from the first tap on a piece that wants to be moved.</summary>
    const float TapperHelp = 4, LeastHelp = .6f;

    /// <summary>Who counts with a finger touches the next picture sooner.</summary>
    const float CountPause = 8;

    /// <summary>The child has brought a piece to its place, so it knows that they can be moved.</summary>
    internal bool HasPlaced { get; set; }

    HelpObjectDetails? tapped;
    double? tappedSince;

    /// <summary>The first try since the last right answer.</summary>
    double? triedSince;

    /// <summary>Until then a tap may belong to the counting.</summary>
    double countsUntil;

    /// <summary>In the order in which the hand shows them. A right answer takes its question out.</summary>
    public List<HelpObjectDetails> helpObjectDetailsList { get; } = [];

    /// <summary>Pieces that belong nowhere. Who tries one has tried an open question.</summary>
    public List<SceneObject> OtherObjectListForReportCard { get; } = [];

    /// <summary>The hint hand.</summary>
    public HandAnimation HandObj { get; set; } = null!;

    string HelpKey => "ModeHelp_" + Row.Id;

    /// <summary>"0": the child doesn't know the mode yet; else "1", or the steps that it knows.</summary>
    string Known => MultiUserController.Instance.Recall(HelpKey) ?? "0";

    /// <summary>The child knows the mode, or the step of it that goes on.</summary>
    public bool WasHelped => Mode?.HelpStep is { } step ? Known.Split(',').Contains(step) : Known != "0";

    /// <summary>The question to which a piece belongs, as what is moved or as where it goes.</summary>
    public HelpObjectDetails? FindQuestion(SceneObject piece) => helpObjectDetailsList.Find(q => q.StartObject == piece || q.EndObject == piece);

    /// <summary>There is one thing to do now: nothing of it can be wrong, and it is soon shown to a child who is new here.</summary>
    public void AskOnly(SceneObject start, SceneObject? end = null)
    {
        helpObjectDetailsList.Clear();
        helpObjectDetailsList.Add(new() { StartObject = start, EndObject = end, isTapHelp = end == null, IsCounted = false });
        ArmHint(first: true);
    }

    /// <summary>The question that a child tries to answer with a piece, right or wrong.</summary>
    internal HelpObjectDetails? FindTriedQuestion(SceneObject piece) =>
        FindQuestion(piece) ?? (OtherObjectListForReportCard.Contains(piece) ? helpObjectDetailsList.Find(question => !question.IsWrongClick) : null);

    /// <summary>A piece that belongs nowhere counts once, however often it is tried.</summary>
    internal void CountWrong(SceneObject piece)
    {
        FindTriedQuestion(piece)?.CountWrong();
        OtherObjectListForReportCard.Remove(piece);
    }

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

    /// <summary>
    /// The child tapped a piece that wants to be moved. As long as nothing was answered it may not know that: it is soon shown how this piece goes, and further
    /// taps don't put that off. Later a tap is a try like others.
    /// </summary>
    internal void ArmHintAfterTap(SceneObject piece)
    {
        if (World.Clock.Now < countsUntil)
        {
            ArmHint();
            return;
        }
        ArmHintAfterTry(piece);
        if (Model.CorrectCount == 0 && !HasPlaced) HastenHint(piece, (tappedSince ??= World.Clock.Now) + TapperHelp);
    }

    /// <summary>
    /// The child took a piece somewhere, and nothing came of it. It has understood how this goes but not where to: the hand comes as long after the first such try
    /// as after no try at all, and further ones don't put that off.
    /// </summary>
    internal void ArmHintAfterTry(SceneObject piece)
    {
        ArmHint();
        HastenHint(piece, (triedSince ??= World.Clock.Now) + Row.HintLater);
    }

    /// <summary>The child counts with its finger and wants no answer yet, even if that finger misses a picture now and then.</summary>
    internal void ArmHintAfterCount()
    {
        countsUntil = World.Clock.Now + CountPause;
        ArmHint();
    }

    void HastenHint(SceneObject piece, double time)
    {
        if (!IsCallPending(GameplayModeHelp)) return;
        tapped = FindQuestion(piece);
        CancelCall(GameplayModeHelp);
        CallAfter((float)Math.Max(LeastHelp, time - World.Clock.Now), GameplayModeHelp);
    }

    /// <summary>Shows the hand for the first open question, or for the piece that the child tried.</summary>
    public void GameplayModeHelp()
    {
        if (Model.isDragObject || helpObjectDetailsList.Count == 0) return;
        var question = tapped != null && helpObjectDetailsList.Contains(tapped) ? tapped : helpObjectDetailsList[0];
        (tapped, tappedSince) = (null, null);
        HandObj.Show(question);
        Mode?.OnHintShown(question);
    }

    void HideHints()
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
