using System.Numerics;
using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>A strip of a picture that lies between its neighbours: it follows the finger along their row only.</summary>
public sealed class Strip : MovedPiece, IPointerDown, IPointerUp
{
    Vector2 grip;

    public void OnPointerDown(PointerData pointer)
    {
        GiveWay(true);
        TakeSoon(pointer);
    }

    public void OnPointerUp(PointerData pointer)
    {
        GiveWay(false);
        if (Finger != pointer || Model.SelectedObj == Object) return;
        Finger = null;
        Host.Play(Model.pickUpClip);
        Host.ArmHintAfterTap(Object);
    }

    private protected override void Begin(PointerData pointer)
    {
        Model.SelectedObj = Object;
        Object.KillAnimations();
        Object.AnimateScale(1.05f, .15f);
        grip = Object.AnchoredPosition - At(pointer);
        Object.MakeLast();
        Host.Play(Model.pickUpClip);
    }

    public override void OnDrag(PointerData pointer)
    {
        if (Model.SelectedObj == Object) Object.AnchoredPosition = Puzzle.KeepInRow(grip + At(pointer));
    }

    public override void OnEndDrag(PointerData pointer)
    {
        if (Model.SelectedObj != Object) return;
        Release();
        if (pointer.IsBrokenOff) Puzzle.PutBack(Object);
        else Puzzle.Place(Object, At(pointer));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (Model.SelectedObj == Object) Release();
    }

    Mode25 Puzzle => Object.GetInParents<Mode25>()!;

    Vector2 At(PointerData pointer) => Object.Parent!.FromCanvas(pointer.CanvasPosition);

    void Release()
    {
        (Finger, Model.SelectedObj) = (null, null);
        GiveWay(false);
        Object.AnimateScale(1, .2f);
    }
}
