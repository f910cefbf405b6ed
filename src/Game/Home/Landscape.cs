using Pemko.Engine.Scene;

namespace Pemko.Game.Home;

/// <summary>Keeps a landscape, with whoever stands in it, on the lower edge of the screen, and large enough for the widest window.</summary>
public sealed class Landscape : Component
{
    protected override void OnEnabled() => Fit();

    protected override void OnFrame() => Fit();

    void Fit() => Object.Scale = new System.Numerics.Vector2(MathF.Max(1, Object.Parent!.Size.X / Object.Size.X));
}
