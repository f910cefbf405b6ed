using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Hands a drag to handlers that a template names. It keeps drags from scroll views further up.</summary>
public sealed class DragEvents : Component, IDrag
{
    /// <summary>For drawing: see <see cref="PointerData.Tremble"/>.</summary>
    public bool AtOnce { get; set; }

    public event Action? Began;
    public event Action? Moved;
    public event Action? Ended;

    public void OnDragPossible(PointerData pointer)
    {
        if (AtOnce) pointer.Tremble = 0;
    }

    public void OnBeginDrag(PointerData pointer) => Began?.Invoke();

    public void OnDrag(PointerData pointer) => Moved?.Invoke();

    public void OnEndDrag(PointerData pointer) => Ended?.Invoke();
}
