using System.Globalization;
using System.Numerics;
using System.Text;

namespace Pemko.Workshop.Mockups;

/// <summary>
/// Writes the first draft of a template from a composed picture: every piece an object at its place, with names and parents where the mock-up tells them.
/// Buttons, and what happens when they are pressed, are left to whoever builds the screen.
/// </summary>
sealed class TemplateDraft(string art)
{
    public string Write(string name, MockupFile mockup)
    {
        var top = new DraftNode(name, Vector2.Zero);
        var view = top;
        float[]? mask = null;
        foreach (var item in mockup.Items)
        {
            if (!(item.Mask ?? []).SequenceEqual(mask ?? [])) view = ViewOf(mask = item.Mask, mockup, top);
            Add(new(item, mockup, art), view);
        }
        var text = new StringBuilder($"{name} stretch\n");
        foreach (var node in top.Children) node.Write(text, "  ");
        return text.ToString();
    }

    /// <summary>Pieces that show inside one rectangle lie on an object that cuts them off, such as a list.</summary>
    static DraftNode ViewOf(float[]? mask, MockupFile mockup, DraftNode top)
    {
        if (mask is not [var left, var up, var width, var height, ..]) return top;
        var middle = new Vector2(left + width / 2 - mockup.Width / 2, mockup.Height / 2 - up - height / 2);
        var view = top.Add("View", middle);
        view.Settings = $" size={Text(width)}x{Text(height)}";
        view.Component = "Mask" + (mask is [_, _, _, _, > 0 and var corner] ? $" Corner={Text(corner)}" : "");
        return view;
    }

    static void Add(MockupPiece piece, DraftNode view)
    {
        var item = piece.Item;
        var names = (item.Name ?? NameOf(item)).Split('/');
        if (item.Name == null) view = view.Children.LastOrDefault(c => c.Holds?.Contains(piece) == true) ?? view;
        foreach (var above in names[..^1]) view = view.Find(above) ?? view.Add(above, piece.Place);
        var node = view.Add(names[^1], piece.Place);
        node.Component = ComponentOf(item);
        if (node.Component == null) return;
        if (IsPressed(item)) node.Holds = new(piece.Place, piece.Size);
        if (item.Pin != null) node.Side = item.Pin;
        node.Settings = (piece.HasOwnSize ? "" : $" size={Text(piece.Size.X)}x{Text(piece.Size.Y)}")
            + (item.Flip == 1 && item.T != "rig" ? " scale=-1,1" : "") + (item.R != 0 ? $" turn={Text(-item.R)}" : "");
    }

    /// <summary>Words and icons on such a piece move with it.</summary>
    static bool IsPressed(MockupItem item) =>
        item.F != null && Path.GetFileName(item.F).Split('-', '.')[0] is "pill" or "cell" or "key" or "tab" or "button" or "card";

    static string NameOf(MockupItem item) => item.T switch
    {
        "rig" => Path.GetFileName(item.Dir!) is var rig ? char.ToUpperInvariant(rig[0]) + rig[1..] : "",
        "text" => "Text",
        "box" => "Box",
        _ => Path.GetFileNameWithoutExtension(item.F) ?? item.T,
    };

    /// <summary>None for what a template can't hold; it becomes a remark.</summary>
    static string? ComponentOf(MockupItem item) => item.T switch
    {
        "svg" or "png" or "nine" => $"Picture Sprite={Quoted(Path.ChangeExtension(item.F!, null))}{Colour("Silhouette", item.Tint)}{Colour("Tint", item.Mul ?? (item.O < 1 ? "#ffffff" : null), item.O)}",
        "text" => $"Label Text=\"{item.Text!.Replace("\"", "\\\"")}\" FontSize={Text(item.Size)}{Colour("Tint", item.Fill, item.O)}{Flow(item)}",
        "box" => $"Shape{(item.Rad > 0 ? $" Corner={Text(item.Rad)}" : "")}{Colour("Tint", item.Fill, item.O)}",
        "rig" => $"Skeleton Rig={Path.GetFileName(item.Dir)}{(item.S != 1 ? $" Size={Text(item.S)}" : "")}{(item.Flip == 1 ? " Mirror=yes" : "")}{(item.Motion is { } motion ? $" Idle={Quoted(motion.Name)}" : "")}",
        _ => null,
    };

    /// <summary>Only texts that break begin at their upper edge, since nobody counted their lines.</summary>
    static string Flow(MockupItem item)
    {
        var side = item.Align switch { "left" => "Left", "right" => "Right", _ => "Center" };
        if (item.Wrap != null) return $" Alignment=Upper{side}";
        return (side == "Center" ? "" : $" Alignment=Middle{side}") + (item.Lines == 1 ? " BestFit=yes KeepOneLine=yes" : "");
    }

    /// <summary>Mock-ups write the opacity first, templates last.</summary>
    static string Colour(string property, string? colour, float opacity = 1)
    {
        if (colour == null) return "";
        float shown = opacity * (colour.Length == 9 ? int.Parse(colour.AsSpan(1, 2), NumberStyles.HexNumber) / 255f : 1);
        return $" {property}=#{colour[^6..]}{(shown < 1 ? ((int)MathF.Round(shown * 255)).ToString("x2") : "")}";
    }

    internal static string Quoted(string text) => text.Contains(' ') || text == "" ? $"\"{text}\"" : text;

    internal static string Text(float number) => MathF.Round(number, number is > -10 and < 10 ? 2 : 1).ToString(CultureInfo.InvariantCulture);
}
