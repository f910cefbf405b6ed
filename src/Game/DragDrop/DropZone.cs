using System.Numerics;
using Pemko.Game.ModeHost;

namespace Pemko.Game.DragDrop;

/// <summary>
/// The place of every <see cref="DragStart"/> that has the same value: the piece slides in, its question is answered and a check mark ticked. A mode that has
/// more to show does it in <see cref="Mode.OnResultSuccessfully"/>. Touched itself it gives way, and the hand shows soon what belongs here.
/// </summary>
public sealed class DropZone : Piece, IPointerDown, IPointerUp, IDrop, IPointerEnter
{
    const float SlideSeconds = .2f, RestSeconds = .5f;

    /// <summary>None: nothing is asked here, so nothing is wrong either.</summary>
    public string dragDropValue { get; set; } = "";

    /// <summary>Where the piece comes to lie. None: in the middle of the target.</summary>
    public SceneObject? Place { get; set; }

    /// <summary>Beside the middle of that place.</summary>
    public Vector2 EndPoint { get; set; }

    /// <summary>The effect on that place when the piece has arrived.</summary>
    public string Effect { get; set; } = "DragDrop_ribbon";

    /// <summary>The piece needn't be let go: it is enough to bring it here.</summary>
    public bool TakesHovering { get; set; }

    /// <summary>Off when several pieces belong here.</summary>
    public bool isDestroyOnComplete { get; set; } = true;

    /// <summary>Off when the mode counts the right answers by itself.</summary>
    public bool Ticks { get; set; } = true;

    /// <summary>The place for which a piece is meant that is let go now.</summary>
    internal static DropZone? Under(PointerData pointer) =>
        pointer.Hit?.GetInParents<DropZone>() ?? (pointer.Hit?.GetInParents<NextToZone>() is { Zone.IsRunning: true } beside ? beside.Zone : null);

    public void OnPointerDown(PointerData pointer) => GiveWay(true);

    public void OnPointerUp(PointerData pointer)
    {
        GiveWay(false);
        if (!Host.AcceptsTouch) return;
        Host.Play(Model.pickUpClip);
        if (Host.helpObjectDetailsList.Find(question => question.EndObject == Object) is { StartObject: { } piece }) Host.ArmHintAfterTap(piece);
    }

    public void OnDrop(PointerData pointer) => Judge(pointer.Dragged?.Get<DragStart>());

    public void OnPointerEnter(PointerData pointer)
    {
        if (!TakesHovering || pointer.Dragged?.Get<DragStart>() is not { isDragBegin: true } answer || !answer.Fits(this)) return;
        pointer.Dragged = null;
        Judge(answer);
    }

    void Judge(DragStart? answer)
    {
        if (answer is not { isDragBegin: true } || !Host.AcceptsDrop) return;
        if (answer.Fits(this)) Host.StartRoutine(Accept(answer));
        else if (dragDropValue != "") Host.CountWrong(answer.Object);
    }

    /// <summary>The board rests until the piece lies in its place.</summary>
    IEnumerator<Wait> Accept(DragStart answer)
    {
        using var rest = Host.Rest();
        var (piece, mode) = (answer.Object, Host.Mode);
        answer.LetGo();
        Host.HasPlaced = true;
        if (Ticks) Host.Solve(piece);
        piece.Name = DragStart.Placed;
        piece.Need<Group>().TakesTouches = false;
        if (mode?.OnResultSuccessfully(piece, Object) is { } own) yield return Wait.For(mode.StartRoutine(own));
        else yield return Wait.For(Host.StartRoutine(SlideIn(piece)));
        if (!isDestroyOnComplete) yield break;
        Destroy();
        answer.Destroy();
        if (Object.GetInParents<Bystander>() == null) Object.Add<Bystander>();
    }

    IEnumerator<Wait> SlideIn(SceneObject piece)
    {
        piece.SetParent(Place ?? Object, keepPlace: true);
        piece.AnimateAnchoredPosition(EndPoint, SlideSeconds).Ease(Ease.QuadOut);
        piece.AnimateScale(1, SlideSeconds).Ease(Ease.QuadOut);
        piece.AnimateRotation(0, SlideSeconds).Ease(Ease.QuadOut);
        yield return Wait.Seconds(SlideSeconds);
        World.Effects.Spawn(Effect, Place ?? Object);
        Host.Play(Model.dragDropClip);
        Host.Mode?.OnPlaced(piece, Object);
        yield return Wait.Seconds(RestSeconds);
    }
}
