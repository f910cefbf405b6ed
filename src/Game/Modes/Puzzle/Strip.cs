using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>A strip of a picture that lies between its neighbours: it follows the finger along their row only.</summary>
public sealed class Strip : Piece, IPointerDown, IPointerUp, IDrag
{
    PointerData? finger;
    Vector2 grip;

    public void OnPointerDown(PointerData pointer)
    {
        GiveWay(true);
        if (!Host.AcceptsTouch) return;
        finger = pointer;
        Host.FindQuestion(Object)?.CountTouch();
        Host.DisableHelp();
    }

    public void OnPointerUp(PointerData pointer)
    {
        GiveWay(false);
        if (finger != pointer) return;
        if (Model.SelectedObj == Object) return;
        finger = null;
        Host.Play(Model.pickUpClip);
        Host.ArmHintAfterTap(Object);
    }

    public void OnBeginDrag(PointerData pointer)
    {
        if (finger != pointer || !Host.AcceptsTouch) return;
        Model.SelectedObj = Object;
        Object.KillAnimations();
        Object.AnimateScale(1.05f, .15f);
        grip = Object.AnchoredPosition - At(pointer);
        Object.MakeLast();
        Host.Play(Model.pickUpClip);
    }

    public void OnDrag(PointerData pointer)
    {
        if (Model.SelectedObj == Object) Object.AnchoredPosition = Puzzle.KeepInRow(grip + At(pointer));
    }

    public void OnEndDrag(PointerData pointer)
    {
        if (Model.SelectedObj != Object) return;
        Release();
        if (pointer.IsBrokenOff) Puzzle.PutBack(Object);
        else Puzzle.Place(Object, At(pointer));
    }

    protected override void OnDisabled()
    {
        if (Model.SelectedObj == Object) Release();
    }

    Mode25 Puzzle => Object.GetInParents<Mode25>()!;

    Vector2 At(PointerData pointer) => Object.Parent!.FromCanvas(pointer.CanvasPosition);

    void Release()
    {
        (finger, Model.SelectedObj) = (null, null);
        GiveWay(false);
        Object.AnimateScale(1, .2f);
    }
}
