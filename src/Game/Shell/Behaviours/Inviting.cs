namespace Pemko.Game.Shell.Behaviours;

/// <summary>Lets a button that waits to be pressed grow a little and back, beside whatever its own scale does.</summary>
public sealed class Inviting : Component, ILook
{
    const float Growth = .06f, Seconds = 1.6f;

    public float Zoom => 1 + Growth / 2 * (1 - (float)Math.Cos(World.Clock.Now * Math.Tau / Seconds));
}
