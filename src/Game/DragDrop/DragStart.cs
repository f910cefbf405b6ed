using System.Numerics;
using Pemko.Game.Catalogue;

namespace Pemko.Game.DragDrop;

/// <summary>
/// A piece that the child drags to a <see cref="DropZone"/> of the same value. While a picture of it follows the finger, the piece itself waits unseen where it
/// was; let go anywhere but on its place, that picture glides home, and the piece can be taken again at once.
/// </summary>
public sealed class DragStart : MovedPiece, IPointerDown, IPointerUp, IDrag
{
    /// <summary>A piece of this name has found its place.</summary>
    internal const string Placed = "Correct";

    Animation? refusal;

    /// <summary>Belongs to the target of the same value; upper and lower case don't count.</summary>
    public string dragStartValue { get; set; } = "";

    /// <summary>It hangs on the finger as soon as it is touched, before that has moved.</summary>
    public bool IsTakenAtOnce { get; set; }

    /// <summary>It is this much larger in the hand.</summary>
    public float Larger { get; set; } = Carried.Larger;

    /// <summary>It pops up or comes near by itself, not with the cell in which it lies. Taken meanwhile, it is as large in the hand as ever all the same.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>Its tray made it smaller: in the hand it is as large as its place again.</summary>
    internal void GrowToFullSize() => Larger = 1 / Object.Scale.X;

    /// <summary>It hangs this far above the finger, where small hands would hide it.</summary>
    public float Lift { get; set; }

    /// <summary>The effect on it when it is picked up.</summary>
    public string PickUpEffect { get; set; } = "Dragselect";

    /// <summary>The effect on it when another place refuses it.</summary>
    public string Refusal { get; set; } = "Drag_wrong";

    /// <summary>How far it shakes then. None: it shrinks for a moment.</summary>
    public Vector2 Shake { get; set; }

    /// <summary>What the piece lay on before it found its place.</summary>
    public SceneObject? beforeParent { get; private set; }

    /// <summary>What follows the finger.</summary>
    public Carried? Carried { get; private set; }

    public bool isDragBegin => Carried.Exists();

    public bool IsPlaced => Object.Name == Placed;

    private protected override bool CanMove => !IsPlaced && !isDragBegin;

    public void OnPointerDown(PointerData pointer)
    {
        if (IsPlaced) return;
        GiveWay(true);
        TakeSoon(pointer);
    }

    public void OnPointerUp(PointerData pointer)
    {
        GiveWay(false);
        if (Finger != pointer || pointer.IsDragging) return;
        if (!isDragBegin) Host.Play(Model.pickUpClip);
        PutBack();
        Host.ArmHintAfterTap(Object);
    }

    public void OnDragPossible(PointerData pointer)
    {
        if (IsTakenAtOnce) pointer.Tremble = 0;
    }

    private protected override void Begin(PointerData pointer)
    {
        Model.SelectedObj = Object;
        GiveWay(false);
        Carried = World.Templates.Create("Prefabs/Boards/Carried", Host.DragLayer).Need<Carried>();
        Carried.Take(Object, Hold(pointer), Larger / (KeepsSize ? Object : Object.Parent!).Scale.X);
        Show(false);
        World.Effects.Spawn(PickUpEffect, Carried.Look);
        Host.Play(Model.pickUpClip);
    }

    public override void OnDrag(PointerData pointer) => Carried?.Follow(Hold(pointer));

    public override void OnEndDrag(PointerData pointer)
    {
        if (!isDragBegin) return;
        var home = Object.Position;
        bool hasSlipped = Object.Contains(Object.FromCanvas(pointer.CanvasPosition));       // small fingers do
        var carried = Release()!;
        if (DropZone.Under(pointer) is { dragDropValue: not "" } target) Miss(target);
        if (Object.Position == home) carried.GlideHome(Object);
        else carried.Object.Destroy();      // the mode shows by itself how it comes back
        Host.callMotivationSoundifidle();
        if (hasSlipped) Host.ArmHintAfterTap(Object);
        else Host.ArmHintAfterTry(Object);
    }

    /// <summary>The piece itself takes the place of what was carried, so that it can go on from there.</summary>
    internal void LetGo()
    {
        var carried = Carried!.Look;
        refusal?.Kill();
        beforeParent = Object.Parent;
        Object.SetParent(Host.DragLayer, keepPlace: false);
        (Object.AnchorMin, Object.AnchorMax, Object.Scale, Object.Rotation) = (new(.5f), new(.5f), carried.Scale, carried.Rotation);
        Object.SizeDelta = carried.Size;
        Object.CanvasPosition = carried.CanvasPosition;
        PutBack();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        PutBack();
    }

    private protected override void Take(PointerData pointer)
    {
        base.Take(pointer);
        if (IsTakenAtOnce) Begin(pointer);
    }

    private protected override IDrop? GoalUnder(PointerData pointer) => DropZone.Under(pointer) is { IsRunning: true } place && Fits(place) ? place : null;

    Vector2 Hold(PointerData pointer) => pointer.CanvasPosition + new Vector2(0, Lift);

    void Miss(DropZone target)
    {
        Host.Play(Model.wrongClip);
        World.Effects.Spawn(Refusal, Object);
        refusal = (Shake == default ? Object.PunchScale(new(-.14f), .4f, 6) : Object.PunchPosition(Shake, .5f, 10)).Delay(Carried.HomeSeconds);        // when it is seen again
        Host.Mode?.WrongAnimationCall(Object, target.Object);
    }

    void PutBack() => Release()?.Object.Destroy();

    /// <summary>The piece is seen again.</summary>
    /// <returns>what hung on the finger; the caller takes it away</returns>
    Carried? Release()
    {
        Finger = null;
        if (!Carried.Exists()) return null;
        var carried = Carried;
        Carried = null;
        Show(true);
        if (Model.SelectedObj == Object) Model.SelectedObj = null;
        return carried;
    }

    void Show(bool shown) => Object.GetOrAdd<Group>().Opacity = shown ? 1 : 0;

    internal bool Fits(DropZone target) => dragStartValue.Trim() != "" && NameComparer.IsSame(dragStartValue, target.dragDropValue);
}
