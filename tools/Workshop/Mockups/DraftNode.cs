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
