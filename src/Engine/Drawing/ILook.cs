namespace Pemko.Engine.Drawing;

/// <summary>
/// A component that changes how its object and all below it are drawn, beside the object's own scale and opacity: those belong to the game's
/// animations. Hits don't notice it, so a button that shrinks under a finger is still hit at its rim.
/// </summary>
public interface ILook
{
    /// <summary>Around the middle of the rectangle.</summary>
    float Zoom { get; }

    float LookOpacity => 1;
}
