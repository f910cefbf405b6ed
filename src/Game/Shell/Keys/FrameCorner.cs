namespace Pemko.Game.Shell.Keys;

/// <summary>How round the frame of the keys is around a small control with corners, which the usual frame would cut through.</summary>
public sealed class FrameCorner : Component
{
    public float Radius { get; set; } = 26;
}
