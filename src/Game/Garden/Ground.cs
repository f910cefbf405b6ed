namespace Pemko.Game.Garden;

/// <summary>A line of the garden on which friends stand and walk. Its upper edge is the ground.</summary>
public sealed class Ground : Component
{
    /// <summary>In which order friends there are drawn: over what stands behind this line, under what stands before it.</summary>
    public int Order { get; set; }

    /// <summary>How large friends are there.</summary>
    public float Size { get; set; } = 1;

    /// <summary>From the middle of the garden upwards.</summary>
    public float Y => Object.AnchoredPosition.Y;
}
