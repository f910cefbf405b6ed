using Pemko.Engine.Drawing;

namespace Pemko.Engine.Controls;

/// <summary>An unseen rectangle that takes touches: the gaps of a list, the room around a small button, a wall before what must not be pressed.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(in Painter painter) { }

    protected internal override void Describe(ref Appearance look) => look.Area = default;
}
