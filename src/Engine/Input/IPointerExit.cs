namespace Pemko.Engine.Input;

/// <summary>The finger left the object and all below it, or was lifted.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerData pointer);
}
