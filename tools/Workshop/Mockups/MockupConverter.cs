using System.Text;
using System.Text.Json;

namespace Pemko.Workshop.Mockups;

/// <summary>
/// Turns a composed picture of a screen into the first draft of its template: every piece an object at its place. Characters, buttons and names are left
/// to whoever builds the screen.
/// </summary>
static class MockupConverter
{
    /// <param name="art">The folder from which the mock-up names its pictures.</param>
    public static string Convert(string mockup, string art, string name)
    {
        using var document = JsonDocument.Parse(File.ReadAllText(mockup));
        var text = new StringBuilder($"{name} stretch\n");
        foreach (var item in document.RootElement.GetProperty("items").EnumerateArray()) Write(new(item, art), text);
        return text.ToString();
    }

    static void Write(MockupPiece piece, StringBuilder text)
    {
        var component = Component(piece);
        if (component == null) return;
        var ((x, y), (width, height)) = (piece.Place, piece.Size);
        var name = piece.Named?.Replace('/', '_') ?? Path.GetFileName(piece.Picture ?? piece.Text("text") ?? piece.Kind);
        text.Append("  ").Append(name.Contains(' ') ? $"\"{name}\"" : name);
        if (piece.Text("pin") is { } side) text.Append(" anchor=").Append(side);
        text.Append($" at={Number(x)},{Number(y)} size={Number(width)}x{Number(height)}");
        if (piece.Number("r") != 0) text.Append($" turn={Number(-piece.Number("r"))}");
        text.Append("\n    + ").Append(component).Append('\n');
    }

    static string? Component(MockupPiece piece) => piece.Kind switch
    {
        "svg" or "png" or "nine" => $"Picture Sprite={Quoted(piece.Picture!)}{Tint(piece.Text("tint"))}",
        "text" => $"Label Text=\"{piece.Text("text")!.Replace("\"", "\\\"")}\" FontSize={Number(piece.Number("size"))}{Tint(piece.Text("fill"))}{Alignment(piece)}",
        "box" => $"Shape Corner={Number(piece.Number("rad"))}{Tint(piece.Text("fill"))}",
        _ => null,
    };

    static string Alignment(MockupPiece piece) => piece.Text("align") switch { "left" => " Alignment=Left", "right" => " Alignment=Right", _ => "" };

    static string Tint(string? colour) => colour == null ? "" : " Tint=" + MockupPiece.Colour(colour);

    static string Quoted(string text) => text.Contains(' ') ? $"\"{text}\"" : text;

    static string Number(float number) => MockupPiece.Write(number);
}
