using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Workshop.Pictures;

/// <summary>Lays the pictures of many boards on one page: a board a row, in two columns.</summary>
sealed class BoardSheet
{
    const float Width = 66, Height = 66, Gap = 4, RowHeight = 70.5f, ColumnWidth = 566;
    const int RowsOfColumn = 10;

    internal const int Rows = 2 * RowsOfColumn;

    readonly SceneObject page;
    int boards;

    public BoardSheet(World world)
    {
        foreach (var screen in world.Root.Children) screen.Active = false;
        page = new SceneObject("Page", world.Root) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        page.Add<Shape>().Tint = Color.Parse("#ffefcf");
    }

    public void Add(IReadOnlyList<string> pictures)
    {
        for (int i = 0; i < pictures.Count; i++)
        {
            var place = new Vector2(Gap + i * (Width + Gap) + boards / RowsOfColumn * ColumnWidth, -(boards % RowsOfColumn * RowHeight + Gap));
            var card = Piece(page, place, new(Width, Height));
            (card.Get<Shape>()!.Corner, card.Get<Shape>()!.Tint) = (8, Color.White);
            var picture = Piece(card, new(3, -3), new(Width - 6, Height - 14)).Add<Picture>();
            (picture.Sprite, picture.KeepProportions) = (pictures[i], true);
            var name = Piece(card, new(0, -(Height - 10)), new(Width, 9)).Add<Label>();
            (name.Text, name.FontSize, name.Tint) = (picture.SpriteName, 7, Color.Parse("#3a4a6b"));
        }
        boards++;
    }

    static SceneObject Piece(SceneObject parent, Vector2 place, Vector2 size)
    {
        var piece = new SceneObject("Piece", parent) { AnchorMin = new(0, 1), AnchorMax = new(0, 1), Pivot = new(0, 1), SizeDelta = size, AnchoredPosition = place };
        if (parent.Name == "Page") piece.Add<Shape>();
        return piece;
    }
}
