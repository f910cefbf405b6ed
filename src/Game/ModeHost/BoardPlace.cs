using System.Numerics;
using Pemko.Game.Shell.Fitting;

namespace Pemko.Game.ModeHost;

/// <summary>In a squarer window there is more room above and below the board: it grows, and moves away from Pemko.</summary>
public sealed class BoardPlace : FollowsScreen
{
    const float WideHeight = 640, TallHeight = 852, Grown = 1.15f;

    /// <summary>Its place in the squarest window.</summary>
    public Vector2 GrownAt { get; set; } = new(32, 4);

    /// <summary>Pemko is away: it stays in the middle of the screen.</summary>
    public void KeepCentred()
    {
        GrownAt = GrownAt with { X = 0 };
        Fit(ResolutionDetector.Instance);
    }

    protected override void Fit(ResolutionDetector screen)
    {
        float tall = Math.Clamp((World.View.CanvasSize.Y - WideHeight) / (TallHeight - WideHeight), 0, 1);
        (Object.AnchoredPosition, Object.Scale) = (GrownAt * tall, new(float.Lerp(1, Grown, tall)));
    }
}
