using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>A component that is seen: picture, label, skeleton, effect, curve. All graphics of the scene are drawn in one ordered list.</summary>
public abstract class Graphic : Component
{
    public Color Tint { get; set; } = Color.White;

    /// <summary>Can be hit by a pointer. An opacity of 0 does not change that.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>Off: drawn and hit also outside of the masks above it.</summary>
    public bool IsClipped { get; set => SetOrder(ref field, value); } = true;

    public float Opacity
    {
        get => Tint.A;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>Canvas units a unit of the object, as long as that isn't folded up to grow later.</summary>
    internal float CanvasZoom => Object.IsFlat ? 1 : MathF.Sqrt(MathF.Abs(Object.ToCanvas.GetDeterminant()));

    /// <summary>Whether a point, in the object's units from its pivot, y upwards, hits it.</summary>
    public virtual bool Contains(Vector2 local) => Object.Contains(local);

    /// <summary>Nothing shines through its rectangle when it is fully opaque.</summary>
    internal virtual bool IsSolid => false;

    protected internal abstract void Draw(in Painter painter);

    /// <summary>
    /// Tells what it draws, so that it is drawn again only when that changes. A graphic without this is right, too: it counts as one that lives and reaches
    /// anywhere, and as long as it shows, the whole window is drawn in every frame.
    /// </summary>
    protected internal virtual void Describe(ref Appearance look) => (look.Lives, look.Area) = (true, Appearance.Anywhere);
}
