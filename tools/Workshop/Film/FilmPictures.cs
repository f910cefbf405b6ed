using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Film;

/// <summary>
/// The film is watched before the garden is there, so it brings what it shows of it. Landscapes that are far wider than the picture are cut to what the camera sees:
/// while it moves they are drawn anew all the time.
/// </summary>
sealed partial class FilmPictures(string pack, MadeFiles files)
{
    public const float Left = -240;
    const float Right = 1376, Widest = 1900;

    readonly Dictionary<string, string> shapes = [];

    /// <returns>the name of the picture, and how far its left edge was moved</returns>
    public (string Name, float Cut) Take(ShotItem item)
    {
        var name = item.F!;
        if (!name.StartsWith("pemkogarden/", StringComparison.Ordinal)) return (name, 0);
        var text = Read(name);
        float width = float.Parse(Width().Match(text).Groups[1].Value), cut = 0;
        if (width > Widest)
        {
            cut = Left - item.X;
            text = Head().Replace(text, HeadFrom(cut), 1);
        }
        return (Save(name["pemkogarden/".Length..].Replace('/', '-'), text), cut);
    }

    /// <summary>A shape without a picture of its own.</summary>
    /// <returns>its name, and the rectangle that it fills around its origin</returns>
    public (string Name, SKRect Area) Draw(ShotItem item)
    {
        using var path = SKPath.ParseSvgPathData(item.D!) ?? throw new FormatException($"\"{item.D}\" can't be drawn");
        var area = path.TightBounds;
        area.Inflate(item.Sw / 2 + 1, item.Sw / 2 + 1);
        var size = $"{Number(area.Width)} {Number(area.Height)}";
        var text = $"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{Number(area.Width)}\" height=\"{Number(area.Height)}\" viewBox=\"{Number(area.Left)} {Number(area.Top)} {size}\">{Shape(item)}</svg>\n";
        if (!shapes.TryGetValue(text, out var name)) shapes[text] = name = Save($"shape-{shapes.Count + 1}", text);
        return (name, area);
    }

    public static bool IsStill(ShotItem item) => item is { T: ShotKind.Svg or ShotKind.Path, Tracks: null, Mask: null, Fit: null };

    /// <summary>One picture of several, as far as the camera sees them.</summary>
    /// <returns>its name</returns>
    public string Join(string name, IEnumerable<ShotItem> items)
    {
        var joined = string.Concat(items.Select((item, number) => $"<g transform=\"translate({Number(item.X)} {Number(item.Y)}) rotate({Number(item.R)}) scale({Number(item.S)})\">{Inside(item, $"i{number}-")}</g>"));
        return Save(name, $"{HeadFrom(Left)}{joined}</svg>\n");
    }

    /// <param name="mark">Put before the names within a picture, since others have the same.</param>
    static string Inside(ShotItem item, string mark)
    {
        if (item.T == ShotKind.Path) return Shape(item);
        var text = Read(item.F!);
        var box = Array.ConvertAll(ViewBox().Match(text).Groups[1].Value.Split(' '), float.Parse);
        var content = Names().Replace(Head().Replace(text, "", 1).Replace("</svg>", "").Trim(), $"$1{mark}");
        return $"<g transform=\"translate({Number(-box[0] - item.Ax * box[2])} {Number(-box[1] - item.Ay * box[3])})\">{content}</g>";
    }

    static string Shape(ShotItem item)
    {
        var colour = item.Fill ?? item.Stroke!;
        var opacity = colour.Length == 9 ? Number(int.Parse(colour.AsSpan(1, 2), NumberStyles.HexNumber) / 255f) : "1";
        var ink = item.Fill != null ? $"fill=\"#{colour[^6..]}\" fill-opacity=\"{opacity}\""
            : $"fill=\"none\" stroke=\"#{colour[^6..]}\" stroke-opacity=\"{opacity}\" stroke-width=\"{Number(item.Sw)}\" stroke-linecap=\"round\" stroke-linejoin=\"round\"";
        return $"<path {ink} d=\"{item.D}\"/>";
    }

    static string Read(string name) => File.ReadAllText(Path.Combine(Project.Content, "Packs/pemkogarden/Texture", name + ".svg"));

    /// <summary>The beginning of a picture of what the camera sees.</summary>
    static string HeadFrom(float left) => $"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{Number(Right - Left)}\" height=\"640\" viewBox=\"{Number(left)} 0 {Number(Right - Left)} 640\">";

    string Save(string name, string text)
    {
        files.Add(name + ".svg", text);
        return $"{pack}/drawn/{name}";
    }

    [GeneratedRegex("<svg[^>]*? width=\"([0-9.]+)")]
    private static partial Regex Width();

    [GeneratedRegex("viewBox=\"([^\"]+)")]
    private static partial Regex ViewBox();

    /// <summary>Where a picture names one of its parts.</summary>
    [GeneratedRegex("( id=\"|url\\(#|href=\"#)")]
    private static partial Regex Names();

    [GeneratedRegex("<svg[^>]*>")]
    private static partial Regex Head();
}
