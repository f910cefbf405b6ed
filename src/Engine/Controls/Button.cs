using Pemko.Engine.Input;

namespace Pemko.Engine.Controls;

public sealed class Button : Selectable, IPointerClick
{
    public Button() => Press = PressLook.Soft;

    public event Action? Clicked;

    public void OnPointerClick(PointerData pointer)
    {
        if (Interactable) Clicked?.Invoke();
    }

    private protected override void OnSubmit() => Clicked?.Invoke();
}
