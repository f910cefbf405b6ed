namespace Pemko.Engine.Input;

/// <summary>Follows a finger that went down on the object or anything below it.</summary>
public interface IDrag
{
    /// <summary>A finger went down; whether it will drag is not known yet.</summary>
    void OnDragPossible(PointerData pointer) { }

    void OnBeginDrag(PointerData pointer);

    void OnDrag(PointerData pointer);

    void OnEndDrag(PointerData pointer);
}
