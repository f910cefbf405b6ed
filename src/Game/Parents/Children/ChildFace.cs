using Pemko.Game.Family;

namespace Pemko.Game.Parents.Children;

/// <summary>
/// A friend's face beside a child's name, by which children know themselves before they can read. Brothers and sisters have different ones while there are enough.
/// </summary>
public sealed class ChildFace : Component
{
    static readonly (string Face, Color Tile)[] faces =
    [
        ("ui/face-pemko", Color.Parse("#dff1fa")), ("ui/face-zuli", Color.Parse("#fdeed8")), ("ui/face-qavo", Color.Parse("#e9e4f7")),
        ("ui/face-korvo", Color.Parse("#e4f4e3")), ("ui/face-baby", Color.Parse("#fbe3e6")),
    ];

    public Picture? Face { get; set; }

    /// <summary>The coloured ground, where there is one.</summary>
    public Shape? Tile { get; set; }

    public void Show(string child)
    {
        var (face, tile) = faces[MultiUserController.Instance.FaceOf(child, faces.Length)];
        if (Face.Exists()) Face.Sprite = face;
        if (Tile.Exists()) Tile.Tint = tile;
    }
}
