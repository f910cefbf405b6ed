namespace Pemko.Engine.Input;

public interface IPointerDown
{
    void OnPointerDown(PointerData pointer);
}
