namespace Pemko.Engine.Input;

/// <summary>The finger that pressed this object was lifted, wherever it is by then, or began to drag an object further up.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerData pointer);
}
