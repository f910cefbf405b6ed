using System.Numerics;
using System.Text;

namespace Pemko.Workshop.Mockups;

/// <summary>An object of a drafted template.</summary>
/// <param name="middle">From the middle of the stage; written as seen from the parent.</param>
sealed class DraftNode(string name, Vector2 middle)
{
    readonly List<DraftNode> children = [];

    public IReadOnlyList<DraftNode> Children => children;
    public string Settings { get; set; } = "";
    public string? Component { get; set; }

    /// <summary>The side of the screen that it keeps to.</summary>
    public string? Side { get; set; }

    /// <summary>Of buttons and cells: where they lie, since nameless pieces on them belong to them.</summary>
    public DraftArea? Holds { get; set; }

    public DraftNode? Find(string child) => children.FindLast(c => c.Name == child);

    public DraftNode Add(string child, Vector2 place)
    {
        children.Add(new(child, place));
        return children[^1];
    }

    public void Write(StringBuilder text, string indent) => Write(text, indent, Vector2.Zero);

    string Name => name;

    void Write(StringBuilder text, string indent, Vector2 parent)
    {
        var at = $"at={TemplateDraft.Text(middle.X - parent.X)},{TemplateDraft.Text(middle.Y - parent.Y)}";
        if (Component == null && children.Count == 0)
        {
            text.Append($"{indent}# here {at} was drawn: {name}\n");
            return;
        }
        text.Append($"{indent}{TemplateDraft.Quoted(name)}{(Side == null ? "" : $" anchor={Side}")} {at}{Settings}\n");
        if (Component != null) text.Append($"{indent}  + {Component}\n");
        foreach (var child in children) child.Write(text, indent + "  ", middle);
    }
}

/// <summary>A rectangle of the stage, from its middle.</summary>
sealed record DraftArea(Vector2 Middle, Vector2 Size)
{
    /// <summary>A text counts by the point where it begins, since its rectangle is as wide as it may become.</summary>
    public bool Contains(MockupPiece piece)
    {
        bool isText = piece.Item.T == "text";
        float side = piece.Item.Align switch { "left" => -.5f, "right" => .5f, _ => 0 };
        var place = piece.Place + new Vector2(isText ? side * piece.Size.X : 0, 0);
        var room = (Size - (isText ? Vector2.Zero : piece.Size)) / 2 + Vector2.One;
        var aside = Vector2.Abs(place - Middle);
        return aside.X <= room.X && aside.Y <= room.Y;
    }
}
