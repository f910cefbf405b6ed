using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>Hands a finger's coming and going to handlers that a template names.</summary>
public sealed class PressEvents : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public event Action? Pressed;
    public event Action? Lifted;
    public event Action? Entered;
    public event Action? Left;

    public void OnPointerDown(PointerData pointer) => Pressed?.Invoke();

    public void OnPointerUp(PointerData pointer) => Lifted?.Invoke();

    public void OnPointerEnter(PointerData pointer) => Entered?.Invoke();

    public void OnPointerExit(PointerData pointer) => Left?.Invoke();
}
