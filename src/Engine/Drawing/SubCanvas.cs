using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>
/// Lifts its object and all below it to an order of its own, above what the tree says and out of the masks there: higher numbers are drawn later and hit
/// first. It can be touched only together with a <see cref="TouchReceiver"/>. Switched off, everything on it is unseen.
/// </summary>
public sealed class SubCanvas : Component
{
    public int Order { get; set; }

    /// <summary>Off: drawn where the tree says.</summary>
    public bool OwnOrder { get; set; } = true;
}

/// <summary>Lets pointers reach a <see cref="SubCanvas"/>.</summary>
public sealed class TouchReceiver : Component;
