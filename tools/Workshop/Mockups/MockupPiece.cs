using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Pemko.Workshop.Mockups;

/// <summary>One item of a composed picture, with its place turned from the picture's way of counting (from the upper left, downwards) to the scene's.</summary>
sealed partial class MockupPiece(JsonElement item, string art)
{
    const float StageWidth = 1136, StageHeight = 640;

    public string Kind => Text("t")!;
    public string? Named => Text("name");
    public string? Picture => Text("f") is { } file ? Path.ChangeExtension(file, null) : null;

    public string? Text(string name) => item.TryGetProperty(name, out var value) ? value.GetString() : null;

    public float Number(string name, float otherwise = 0) => item.TryGetProperty(name, out var value) ? value.GetSingle() : otherwise;

    public (float Width, float Height) Size => Kind switch
    {
        "svg" or "png" => Fit(PictureSize(), Number("s", 1)),
        "text" => (Number("wrap", Number("max", 400)), Number("lines", 1) * Lead),
        _ => (Number("w"), Number("h")),
    };

    /// <summary>Distance of the lines of a text.</summary>
    public float Lead => Number("lead", MathF.Round(Number("size") * 1.3f));

    /// <summary>The middle of the piece, seen from the middle of the stage or, for one that keeps to a side, from that side.</summary>
    public (float X, float Y) Place
    {
        get
        {
            var (width, height) = Size;
            float side = Text("pin") switch { "left" => 0, "right" => StageWidth, _ => StageWidth / 2 };
            var (right, down) = Kind == "text" ? FromBaseline(width) : ((.5f - Number("ax")) * width, (.5f - Number("ay")) * height);
            return (Number("x") + right - side, StageHeight / 2 - Number("y") - down);
        }
    }

    /// <summary>Mock-ups write the opacity first, templates last.</summary>
    public static string Colour(string text) =>
        text.Length == 9 ? $"#{text[3..]}{text[1..3]}" : text;

    public static string Write(float number) => MathF.Round(number, 1).ToString(CultureInfo.InvariantCulture);

    /// <summary>Texts are placed by the baseline of their first line; letters stand a third of their size above it.</summary>
    (float, float) FromBaseline(float width)
    {
        float down = (Number("lines", 1) - 1) * Lead / 2 - Number("size") / 3;
        return (Text("align") switch { "left" => width / 2, "right" => -width / 2, _ => 0 }, down);
    }

    (float, float) Fit((float Width, float Height) size, float scale)
    {
        if (item.TryGetProperty("fit", out var fit)) scale *= Math.Min(fit[0].GetSingle() / size.Width, fit[1].GetSingle() / size.Height);
        return (size.Width * scale, size.Height * scale);
    }

    (float, float) PictureSize()
    {
        var head = File.ReadAllText(Path.Combine(art, Text("f")!));
        var size = SvgSize().Match(head);
        return (float.Parse(size.Groups[1].Value, CultureInfo.InvariantCulture), float.Parse(size.Groups[2].Value, CultureInfo.InvariantCulture));
    }

    [GeneratedRegex("<svg[^>]*? width=\"([0-9.]+)\"[^>]*? height=\"([0-9.]+)\"")]
    private static partial Regex SvgSize();
}
