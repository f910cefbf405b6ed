using Pemko.Game.Catalogue;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.DragDrop;

/// <summary>
/// One end of a line: a block that is joined with the block of the same value in the other column. A line may begin on either side. This file has the way of
/// the finger, <c>LineBlock.Judging.cs</c> what comes of it.
/// </summary>
public abstract partial class LineBlock : MovedPiece, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IDrop
{
    const float PressRest = 1, PulseSeconds = .75f, PopSeconds = .3f, BackSeconds = .1f, InsideRim = .86f;

    Animation? growth;
    bool isUnderLine;

    /// <summary>What a voice says when the block is tapped: the name of a clip of the voice pack. In a language that lacks it, the block clicks.</summary>
    public string? Word { get; set; }

    /// <summary>The word is said as soon as the block is touched, also when a line begins there.</summary>
    public bool SpeaksAtOnce { get; set; }

    /// <summary>The knob beside it, where a tight line ends.</summary>
    public SceneObject Peg { get; set; } = null!;

    /// <summary>Of the line that begins here. None: the one of its row.</summary>
    public Color? LineColour { get; set; }

    /// <summary>How far it grows while a line passes over it.</summary>
    public float AnimScale { get; set; } = 1.1f;

    /// <summary>It has found its partner, and takes no more touches.</summary>
    public bool IsMatched { get; private set; }

    private protected abstract string Value { get; }

    private protected override bool CanMove => !IsMatched;

    private protected override bool IsBoardFree => Host.AcceptsDrop && !Model.isDragObject;

    LineBoard Board => Object.GetInParents<LineBoard>()!;

    /// <summary>The line that is being drawn begins here.</summary>
    bool IsDrawing => Model.SelectedObj == Object;

    public void OnPointerDown(PointerData pointer)
    {
        GiveWay(true);
        if (SpeaksAtOnce) Speak(ActivityView.BetweenNumbers);
        if (!IsMatched && TakeSoon(pointer)) InputController.Instance.DisableInputForDelay(PressRest);
    }

    /// <summary>The rest at a press holds off other fingers. When this one has gone the child may try again at once.</summary>
    public void OnPointerUp(PointerData pointer)
    {
        GiveWay(false);
        if (Finger != pointer) return;
        InputController.Instance.EnableInput();
        if (!pointer.IsDragging) Host.ArmHintAfterTap(Object);
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (!SpeaksAtOnce) Speak(ActivityView.BetweenNames);
    }

    private protected override void Begin(PointerData pointer)
    {
        Model.SelectedObj = Object;
        GiveWay(false);
        Board.Line.Begin(Peg.CanvasPosition, LineBoard.ColourOf(Object));
        SetLook(CardLook.Picked);
        Host.Play(Model.pickUpClip);
        Grow(AnimScale, PulseSeconds).PingPong();
    }

    public override void OnDrag(PointerData pointer)
    {
        if (IsDrawing) Board.Line.Follow(pointer.CanvasPosition);
    }

    /// <summary>Let go somewhere else: the line is gone, and nothing was wrong.</summary>
    public override void OnEndDrag(PointerData pointer)
    {
        Finger = null;
        if (!IsDrawing) return;
        EndLine();
        if (Object.Contains(Object.FromCanvas(pointer.CanvasPosition))) Host.ArmHintAfterTap(Object);
        else Host.ArmHintAfterTry(Object);
    }

    public void OnPointerEnter(PointerData pointer)
    {
        if (!IsPartnerOf(pointer.Dragged)) return;
        isUnderLine = true;
        Grow(AnimScale, PopSeconds);
    }

    public void OnPointerExit(PointerData pointer)
    {
        if (!isUnderLine) return;
        isUnderLine = false;
        Grow(1, BackSeconds);
    }

    protected override void OnEnabled() => Peg.Active = true;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (Peg.Exists()) Peg.Active = false;
        if (IsDrawing) Model.SelectedObj = null;
    }

    private protected override IDrop? GoalUnder(PointerData pointer) =>
        pointer.Hit?.GetInParents<LineBlock>() is { IsRunning: true, IsMatched: false } other && other.GetType() != GetType() && Fits(other) ? other : null;

    /// <summary>A line comes from the other column.</summary>
    bool IsPartnerOf(SceneObject? dragged) => !IsMatched && dragged?.Get<LineBlock>() is { IsDrawing: true } other && other.GetType() != GetType();

    bool Fits(LineBlock other) => Value.Trim() != "" && NameComparer.IsSame(Value, other.Value);

    void Speak(float atLeastAfter)
    {
        if (!IsMatched && Word is { } word && AssetBundleManager.Instance.LoadAudioFromAssetBundle(word) != null) Host.SayTapped(word, atLeastAfter);
        else Host.Play(Model.pickUpClip);
    }

    void EndLine()
    {
        Board.Line.Vanish();
        Model.SelectedObj = null;
        Rest();
    }

    void Rest()
    {
        SetLook(IsMatched ? CardLook.Right : CardLook.Rest);
        Grow(1, BackSeconds);
    }

    /// <summary>A picture that fills its card makes room for a coloured rim.</summary>
    void SetLook(CardLook look)
    {
        Object.Need<Card>("green_border").Look = look;
        Object.Need("green_border/Content").AnimateScale(look == CardLook.Rest ? 1 : InsideRim, BackSeconds);
    }

    Animation Grow(float scale, float seconds)
    {
        growth?.Kill();
        return growth = Object.AnimateScale(scale, seconds).Ease(Ease.Linear);
    }
}
