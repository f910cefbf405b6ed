namespace Pemko.Game.Play;

/// <summary>Lets the landscape beside it pass by, while somebody runs before it without moving from the spot.</summary>
public sealed class PassesBy : Component
{
    /// <summary>Canvas units a second.</summary>
    public float Speed { get; set; }

    protected override void OnFrame() => Object.Need<bg_Pattern>().Way += Speed * World.Clock.Delta;
}
