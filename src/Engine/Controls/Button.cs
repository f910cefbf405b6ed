using Pemko.Engine.Input;

namespace Pemko.Engine.Controls;

public sealed class Button : Selectable, IPointerClick
{
    public Button() => Press = PressLook.Soft;

    public event Action? Clicked;

    public void OnPointerClick(PointerData pointer) => Submit();

    /// <summary>Does what a click does, if the button may be used.</summary>
    public override void Submit()
    {
        if (IsUsable) Clicked?.Invoke();
    }
}
