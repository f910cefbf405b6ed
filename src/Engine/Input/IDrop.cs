namespace Pemko.Engine.Input;

/// <summary>Something was dragged here and let go: see <see cref="PointerData.Dragged"/>.</summary>
public interface IDrop
{
    void OnDrop(PointerData pointer);
}
