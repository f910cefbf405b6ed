using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>Fades everything on and below its object, and can take it all out of reach of pointers.</summary>
public sealed class Group : Component
{
    public float Opacity { get; set; } = 1;
    public bool TakesTouches { get; set => SetOrder(ref field, value); } = true;
}
