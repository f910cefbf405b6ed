using System.Numerics;

namespace Pemko.Engine.Input;

public interface IPointerDown
{
    void OnPointerDown(PointerData pointer);
}

/// <summary>The finger that pressed this object was lifted, wherever it is by then, or began to drag an object further up.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerData pointer);
}

/// <summary>Pressed and lifted on the same object, without a drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerData pointer);
}

/// <summary>A finger slid onto the object or anything below it, or went down there. A mouse counts only while its button is held.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerData pointer);
}

/// <summary>The finger left the object and all below it, or was lifted.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerData pointer);
}

/// <summary>Follows a finger that went down on the object or anything below it.</summary>
public interface IDrag
{
    /// <summary>A finger went down; whether it will drag is not known yet.</summary>
    void OnDragPossible(PointerData pointer) { }

    void OnBeginDrag(PointerData pointer);

    void OnDrag(PointerData pointer);

    void OnEndDrag(PointerData pointer);
}

/// <summary>Something was dragged here and let go: see <see cref="PointerData.Dragged"/>.</summary>
public interface IDrop
{
    void OnDrop(PointerData pointer);
}

public interface IWheel
{
    /// <param name="notches">x to the right, y away from the hand.</param>
    void OnWheel(Vector2 notches);
}
