using System.Numerics;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>Flies from one place to another in a bow, never the same way twice. Places are those of the world.</summary>
public sealed class SlerpTest2 : Component
{
    Vector2 startPosition, endPosition, bending;
    float flown;

    public float timeToTravel { get; set; } = 1;

    public bool IsFlying { get; private set; }

    /// <param name="delay">Seconds that this and later flights take; 0: as before.</param>
    public void startAnimation(Vector2 sPos, Vector2 ePos, float delay = 0)
    {
        if (delay != 0) timeToTravel = delay;
        (startPosition, endPosition, flown, IsFlying) = (sPos, ePos, 0, true);
        bending = new(World.Random.NextSingle() * .4f - .2f, World.Random.NextSingle() * 3 - 1);
    }

    protected override void OnFrame()
    {
        if (!IsFlying) return;
        flown += World.Clock.Delta;
        float t = Math.Min(flown / timeToTravel, 1);
        Object.Position = t < 1 ? Vector2.Lerp(startPosition, endPosition, t) + bending * MathF.Sin(MathF.PI * t) : endPosition;
        IsFlying = t < 1;
    }
}
