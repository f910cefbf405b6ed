using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>A strip of a picture that lies between its neighbours: it follows the finger along their row only.</summary>
public sealed class Strip : MovedPiece, IPointerDown, IPointerUp
{
    PointerData? finger;
    Vector2 grip;

    public void OnPointerDown(PointerData pointer)
    {
        GiveWay(true);
        TakeSoon(pointer);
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

    public override void OnBeginDrag(PointerData pointer)
    {
        if (finger != pointer) return;
        if (!Host.AcceptsTouch)
        {
            Expect(pointer);
            return;
        }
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

    private protected override void Take(PointerData pointer)
    {
        finger = pointer;
        Host.FindQuestion(Object)?.CountTouch();
        Host.DisableHelp();
    }

    /// <summary>Any place in the row is one.</summary>
    private protected override IDrop? GoalUnder(PointerData pointer) => null;

    Mode25 Puzzle => Object.GetInParents<Mode25>()!;

    Vector2 At(PointerData pointer) => Object.Parent!.FromCanvas(pointer.CanvasPosition);

    void Release()
    {
        (finger, Model.SelectedObj) = (null, null);
        GiveWay(false);
        Object.AnimateScale(1, .2f);
    }
}
