namespace Pemko.Game.Play;

/// <summary>One layer of a landscape without an end: a picture that meets itself at its edges, again and again.</summary>
public sealed class LandscapeLayer : Component
{
    public SceneObject Tile { get; set; } = null!;

    /// <summary>Which part of the way it goes: far things pass slowly, the sky stands still.</summary>
    public float Pace { get; set; }

    /// <summary>How far the landscape has gone past, in canvas units.</summary>
    public float Way { set => Object.AnchoredPosition = new(-value * Pace % Tile.Size.X, 0); }

    /// <summary>One tile covers most windows; at the end of its way two do, and the widest ones look past these.</summary>
    protected override void OnCreated()
    {
        foreach (int place in new[] { -1, 1, 2 })
            Tile.Copy(Object).AnchoredPosition = new(place * Tile.Size.X, 0);
    }
}
