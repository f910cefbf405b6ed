namespace Pemko.Game.Garden.Board;

/// <summary>Lies in a rack beside the drawing board. A tap takes it; or the child draws with it at once, as with any pencil.</summary>
public sealed class Pencil : Component, IDrag
{
    const float OutOfRack = 30, SlideSeconds = .15f;

    float inRack;

    public TexturePainter Painter { get; set; } = null!;

    public void OnBeginDrag(PointerData pointer) => OnDrag(pointer);

    /// <summary>On the sheet the finger is the pencil.</summary>
    public void OnDrag(PointerData pointer)
    {
        Painter.CycleToNextColor(Object);
        if (Painter.Pencil == this && pointer.Hit == Painter.Object) Painter.TakeOver(pointer);
    }

    public void OnEndDrag(PointerData pointer) { }

    /// <summary>Out of the rack towards the sheet, as soon as the one before is back in its own.</summary>
    internal void ComeOut(bool waits) => SlideTo(inRack - MathF.Sign(inRack) * OutOfRack, waits ? SlideSeconds : 0);

    internal void GoBack() => SlideTo(inRack, 0);

    protected override void OnCreated() => inRack = Object.AnchoredPosition.X;

    void SlideTo(float x, float delay)
    {
        Object.KillAnimations();
        Object.AnimateAnchoredX(x, SlideSeconds).Delay(delay).Ease(Ease.Linear);
    }
}
