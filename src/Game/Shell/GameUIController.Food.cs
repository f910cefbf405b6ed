using Pemko.Game.Modes.Feeding;

namespace Pemko.Game.Shell;

/// <summary>Foods that the friends at the table haven't been offered yet.</summary>
public sealed partial class GameUIController
{
    public List<string> lstHealthyFood { get; } = [.. Foods.Healthy];
    public List<string> lstUnHealthyFood { get; } = [.. Foods.Unhealthy];
}
