namespace Pemko.Game.Modes.Puzzle;

/// <summary>One of two pictures that differ. A touch anywhere on it is an answer.</summary>
public sealed class ComparedPicture : Component, IPointerDown
{
    public void OnPointerDown(PointerData pointer) => Object.GetInParents<Mode36>()!.OnPointerClick(Object, Object.FromCanvas(pointer.CanvasPosition));
}
