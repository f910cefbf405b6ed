namespace Pemko.Game.Play;

/// <summary>After every second activity comes something special.</summary>
public sealed class RewardCycle : Component
{
    /// <summary>Activities completed since the last special thing.</summary>
    public int CompletedActivityCount { get; set; }
}
