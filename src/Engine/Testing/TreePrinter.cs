using System.Text;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Testing;

/// <summary>Writes a part of the scene as text: who is there, whether it shows, and where.</summary>
static class TreePrinter
{
    internal static string Print(SceneObject top, int levels)
    {
        var text = new StringBuilder();
        Add(text, top, levels, "");
        return text.ToString().TrimEnd();
    }

    static void Add(StringBuilder text, SceneObject o, int levels, string indent)
    {
        var middle = o.CanvasMiddle;
        text.Append(indent).Append(o.Name.Contains(' ') || o.Name == "" ? $"\"{o.Name}\"" : o.Name)
            .Append(o.ActiveInScene ? " active" : o.Active ? " active-but-unseen" : " hidden")
            .Append($" at={middle.X:0.#},{middle.Y:0.#} size={o.Size.X:0.#}x{o.Size.Y:0.#}");
        if (o.Components.Count > 0) text.Append(" + ").AppendJoin(" ", o.Components.Select(c => c.Enabled ? c.GetType().Name : $"({c.GetType().Name})"));
        text.AppendLine();
        if (levels > 0)
            foreach (var child in o.Children) Add(text, child, levels - 1, indent + "  ");
        else if (o.Children.Count > 0) text.Append(indent).AppendLine($"  ... {o.Children.Count} below");
    }
}
