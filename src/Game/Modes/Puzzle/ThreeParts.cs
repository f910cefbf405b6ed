namespace Pemko.Game.Modes.Puzzle;

/// <summary>A shape of three parts, each in a colour of its own. The parts are white pictures that lie exactly on each other.</summary>
public sealed class ThreeParts : Component
{
    internal void Show(string shape, IReadOnlyList<Color> colours)
    {
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var part = Object.Children[i].Need<Picture>();
            (part.Sprite, part.Tint) = ($"twins/Shape_{shape}/{i + 1}", colours[i]);
        }
    }
}
