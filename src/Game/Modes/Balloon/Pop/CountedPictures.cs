using System.Numerics;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>Up to ten pictures in rows, so that a child sees at a glance how many they are, as on dice.</summary>
public sealed class CountedPictures : Component
{
    /// <summary>Between the pictures stays a little air.</summary>
    const float Filled = .94f;

    static readonly int[][] rowsOf = [[1], [2], [1, 2], [2, 2], [2, 1, 2], [3, 3], [2, 3, 2], [3, 2, 3], [3, 3, 3], [3, 4, 3]];

    /// <summary>Makes them, still unseen, in the order in which they are counted.</summary>
    public IReadOnlyList<SceneObject> Make(string? picture, int count)
    {
        var rows = rowsOf[count - 1];
        var cell = CataloguePicture.Size * Math.Min(Object.Size.X / rows.Max() / CataloguePicture.Size.X, Object.Size.Y / rows.Length / CataloguePicture.Size.Y);
        for (int row = 0; row < rows.Length; row++)
            for (int i = 0; i < rows[row]; i++) Add(picture, cell * Filled, cell * new Vector2(i - (rows[row] - 1) / 2f, (rows.Length - 1) / 2f - row));
        return Object.Children;
    }

    void Add(string? picture, Vector2 size, Vector2 place)
    {
        var o = new SceneObject($"Object{Object.Children.Count + 1}_Parent", Object) { Size = size, AnchoredPosition = place, Scale = Vector2.Zero };
        var image = o.Add<Picture>();
        (image.Sprite, image.KeepProportions, image.TakesTouches) = (picture, true, false);
    }
}
