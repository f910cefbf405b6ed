namespace Pemko.Engine.Input;

/// <summary>A finger slid onto the object or anything below it, or went down there. A mouse counts only while its button is held.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerData pointer);
}
