using System.Numerics;

namespace Pemko.Engine.Input;

public interface IWheel
{
    /// <param name="notches">x to the right, y away from the hand.</param>
    void OnWheel(Vector2 notches);
}
