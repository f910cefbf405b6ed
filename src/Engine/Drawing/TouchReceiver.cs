using Pemko.Engine.Scene;

namespace Pemko.Engine.Drawing;

/// <summary>Lets pointers reach a <see cref="SubCanvas"/>.</summary>
public sealed class TouchReceiver : Component;
