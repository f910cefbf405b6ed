using Pemko.Game.Shell.Fitting;

namespace Pemko.Game.Play;

/// <summary>One layer of a landscape without an end: a picture that meets itself at its edges, again and again.</summary>
public sealed class LandscapeLayer : FollowsScreen
{
    /// <summary>One tile covers most windows; at the end of its way two do, and the widest ones look past these.</summary>
    static readonly int[] places = [0, -1, 1, 2];

    readonly List<SceneObject> tiles = [];
    float way, ownWidth;

    public SceneObject Tile { get; set; } = null!;

    /// <summary>Which part of the way it goes: far things pass slowly, the sky stands still.</summary>
    public float Pace { get; set; }

    /// <summary>How far the landscape has gone past, in canvas units.</summary>
    public float Way
    {
        get => way;
        set
        {
            way = value;
            Object.AnchoredPosition = new(-value * Pace % Tile.Size.X, 0);
        }
    }

    protected override void OnCreated()
    {
        ownWidth = Tile.Size.X;
        tiles.AddRange(places.Select(place => place == 0 ? Tile : Tile.Copy(Object)));
    }

    /// <summary>Tiles that are a whole number of pixels wide meet without a gap wherever they stop.</summary>
    protected override void Fit(ResolutionDetector screen)
    {
        float pixel = 1 / World.View.PixelScale, width = MathF.Round(ownWidth / pixel) * pixel;
        for (int i = 0; i < tiles.Count; i++)
        {
            tiles[i].SizeDelta = tiles[i].SizeDelta with { X = width };
            tiles[i].AnchoredPosition = new(places[i] * width, 0);
        }
        Way = way;
    }
}
