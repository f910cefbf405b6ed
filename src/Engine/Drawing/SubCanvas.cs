using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Lifts its object and all below it to an order of its own, above what the tree says and out of the masks there: higher numbers are drawn later and hit
/// first. The order counts within the <see cref="Layer"/> in which it lies. It can be touched only together with a <see cref="TouchReceiver"/>. Switched
/// off, everything on it is unseen.
/// </summary>
public sealed class SubCanvas : Component
{
    public int Order { get; set => SetOrder(ref field, value); }

    /// <summary>Off: drawn where the tree says.</summary>
    public bool OwnOrder { get; set => SetOrder(ref field, value); } = true;
}

/// <summary>
/// Keeps the orders of the canvases below its object to itself: whatever they are, all of it lies between what the tree has before and after the object. Each
/// screen and popup is one, so that no piece of a board shows through a popup or is touched behind it.
/// </summary>
public sealed class Layer : Component;

/// <summary>Lets pointers reach a <see cref="SubCanvas"/>.</summary>
public sealed class TouchReceiver : Component;
