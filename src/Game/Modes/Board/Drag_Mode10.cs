using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Board;

/// <summary>One of the counted pictures on a block. A press counts it, and is a press on the block too, so that a line may begin on any of them.</summary>
public sealed class Drag_Mode10 : Component, IPointerDown, IPointerUp
{
    /// <summary>The block on which it lies.</summary>
    public LineBlock ParentObj => Object.GetInParents<LineBlock>()!;

    public void OnPointerDown(PointerData pointer)
    {
        Object.GetInParents<CountAloud>()!.OnButtonClick(Object);
        ParentObj.OnPointerDown(pointer);
    }

    public void OnPointerUp(PointerData pointer) => ParentObj.OnPointerUp(pointer);
}
