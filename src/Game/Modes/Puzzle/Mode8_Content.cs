using System.Numerics;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>How a row of six numbers or letters looks: as a train, a caterpillar, a street ...</summary>
public sealed class Mode8_Content : Component
{
    /// <summary>What carries the numbers, one after the other.</summary>
    [ResourceName("Texture")]
    public List<string> Looks { get; set; } = [];

    /// <summary>Where each of them stands.</summary>
    public List<Vector2> Places { get; set; } = [];

    /// <summary>The joint of the picture, seen from the middle of the number.</summary>
    public Vector2 LookAt { get; set; }
}
