using Pemko.Engine.Drawing;

namespace Pemko.Engine.Text;

/// <summary>The colours of a text. The edge is the same shape again, a little lower and darker.</summary>
public readonly record struct TextLook(Color Color)
{
    public Color OutlineColor { get; init; } = Color.Clear;
    public float OutlineWidth { get; init; }
    public Color EdgeColor { get; init; } = Color.Clear;
    public float EdgeDepth { get; init; }
    public float Opacity { get; init; } = 1;
}
