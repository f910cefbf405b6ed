namespace Pemko.Engine.Input;

/// <summary>Pressed and lifted on the same object, without a drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerData pointer);
}
